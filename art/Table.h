// The tables that tell the tool what to make: a row is a line, columns stand two blanks apart, "  #" begins a remark.
#pragma once

namespace art {

std::string artFile(const std::string& name);    // the path of a file below art
std::string readTable(const std::string& name);  // one of this build

// Throws with the number of the line that cannot be read.
void forEachRow(std::string_view table, const std::function<void(std::string_view)>& read);
std::vector<std::string> columnsOf(std::string_view row);

// "a/{b,c}" gives a/b and a/c, "{01..24}" counts. Each comes with its place in the first group of braces.
std::vector<std::pair<std::string, std::size_t>> expandBraces(std::string_view pattern);
// "1,2,3" gives one value to each member of the first braces, "1" the same to all.
std::string valueFor(std::size_t place, std::string_view values);

}  // namespace art
