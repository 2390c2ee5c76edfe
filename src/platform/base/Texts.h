// Texts are UTF-8. Lengths and limits count UTF-16 units, as the servers do.
#pragma once

namespace base {

std::size_t utf16Length(std::string_view text);
std::string utf16Cut(std::string_view text, std::size_t length);  // never leaves half a character
std::string upperCase(std::string_view text);                     // root locale: ß gives SS, i gives I
std::string escapeMarkup(std::string_view text);                  // & < > " of every outside value in a markup text

// The character at the place, which moves behind it. A broken one reads as U+FFFD.
char32_t nextCharacter(std::string_view text, std::size_t& place);
void append(std::string& text, char32_t character);

std::string replaceAll(std::string text, std::string_view what, std::string_view with);
std::string replaceFirst(std::string text, std::string_view what, std::string_view with);
std::vector<std::string> split(std::string_view text, std::string_view separator);
std::string join(const std::vector<std::string>& texts, std::string_view separator);
// A regular expression from outside: it may not run for long. False for a bad one.
bool containsPattern(std::string_view text, std::string_view pattern);
std::string trim(std::string_view text);  // blanks, tabs and breaks at both ends

}  // namespace base
