// The words of a line, one after the other, without copies.
#pragma once

namespace poker {

class Words {
public:
    // Blanks around a word never count. Between blanks there is no empty word.
    explicit Words(std::string_view text, char separator = ' ')
        : rest_(text), end_(text.data() + text.size()), separator_(separator) {
        next();
    }

    std::string_view peek() const { return word_; }
    bool atEnd() const { return !hasWord_; }
    std::string_view rest() const { return {word_.data(), end_}; }  // from the next word on

    std::string_view next() {
        const std::string_view word = word_;
        if (separator_ == ' ') rest_ = trim(rest_);
        hasWord_ = !rest_.empty();
        const std::size_t end = std::min(rest_.find(separator_), rest_.size());
        word_ = trim(rest_.substr(0, end));
        rest_.remove_prefix(std::min(end + 1, rest_.size()));
        return word;
    }

    bool take(std::string_view word) {
        if (atEnd() || word_ != word) return false;
        next();
        return true;
    }

private:
    static std::string_view trim(std::string_view text) {
        while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
        while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
        return text;
    }
    static bool isBlank(char c) { return c == ' ' || c == '\t' || c == '\r'; }

    std::string_view word_, rest_;
    const char* end_;
    char separator_;
    bool hasWord_ = false;
};

}  // namespace poker
