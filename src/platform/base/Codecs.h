// Digests and packed forms of bytes.
#pragma once

namespace base {

std::string base64(std::string_view bytes);  // padded, without line breaks
std::optional<std::string> fromBase64(std::string_view text);
std::string md5(std::string_view bytes);     // 32 lower-case hexadecimal digits
std::string sha256(std::string_view bytes);  // likewise, 64 digits: for secrets that are kept only to be recognised
std::string hex(std::string_view bytes);
std::string gzip(std::string_view bytes);
class Gzip {  // piece by piece, for who may not hold up a frame
public:
    Gzip();
    ~Gzip();
    void add(std::string_view bytes);
    std::string finish();

private:
    struct Stream;
    std::unique_ptr<Stream> stream_;
};
std::optional<std::string> gunzip(std::string_view packed, std::size_t largest);  // none when broken or larger
std::string lzma(std::string_view bytes);
std::optional<std::string> unlzma(std::string_view packed, std::size_t largest);  // likewise
std::string secureRandomBytes(std::size_t count);                                 // for keys and passwords

}  // namespace base
