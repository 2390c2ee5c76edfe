/*
 * Wraps OpenSSL, zlib and liblzma in functions that take and return whole strings of bytes. Most
 * make room in the result first, let the library write into it, and then cut it to the length
 * really written. Packed or encoded input that cannot be read gives none, while a library that
 * fails to set up throws. Gzip does the same work in pieces, with its state kept between calls.
 */
#include "platform/base/Codecs.h"

#include <lzma.h>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <zlib.h>

namespace base {

namespace {

const unsigned char* bytesOf(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }
unsigned char* bytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
// 15 is zlib's largest window, 32 KB; adding 16 selects the gzip header and trailer instead of
// zlib's own.
constexpr int GZIP_WINDOW = 15 + 16;

std::string digest(std::string_view bytes, const EVP_MD* method) {
    std::string result(static_cast<std::size_t>(EVP_MD_size(method)), '\0');
    if (!EVP_Digest(bytes.data(), bytes.size(), bytesOf(result), nullptr, method, nullptr))
        throw std::runtime_error("A digest is not to be had.");
    return hex(result);
}

// False when the stream does not end within the room of the result.
bool runLzma(lzma_stream& stream, std::string_view bytes, std::string& result) {
    stream.next_in = bytesOf(bytes);
    stream.avail_in = bytes.size();
    stream.next_out = bytesOf(result);
    stream.avail_out = result.size();
    // One call is enough, because all the input and all the room are given at once. If the room
    // runs out first, the state is not LZMA_STREAM_END.
    const lzma_ret state = lzma_code(&stream, LZMA_FINISH);
    result.resize(stream.total_out);
    // Frees the coder on success and failure alike, so callers must not end the stream again.
    lzma_end(&stream);
    return state == LZMA_STREAM_END;
}

}  // namespace

std::string base64(std::string_view bytes) {
    // Every 3 bytes begun take 4 characters, and EVP_EncodeBlock writes a closing zero as well: 4
    // bytes need 8 + 1. The count it returns leaves out the zero, so the resize drops it.
    std::string result((bytes.size() + 2) / 3 * 4 + 1, '\0');
    result.resize(
        static_cast<std::size_t>(EVP_EncodeBlock(bytesOf(result), bytesOf(bytes), static_cast<int>(bytes.size()))));
    return result;
}

std::optional<std::string> fromBase64(std::string_view text) {
    if (text.empty()) return "";
    std::string result(text.size() / 4 * 3, '\0');
    if (text.size() % 4 || EVP_DecodeBlock(bytesOf(result), bytesOf(text), static_cast<int>(text.size())) < 0)
        return {};
    // EVP_DecodeBlock writes padding as zero bytes, which are taken off here: "TQ==" gives 3
    // bytes, less one for each "=", leaving "M".
    result.resize(result.size() - text.ends_with('=') - text.ends_with("=="));
    return result;
}

std::string hex(std::string_view bytes) {
    std::string result;
    for (const char byte : bytes)
        for (const int shift : {4, 0}) result += "0123456789abcdef"[(static_cast<unsigned char>(byte) >> shift) & 15];
    return result;
}

std::string md5(std::string_view bytes) { return digest(bytes, EVP_md5()); }
std::string sha256(std::string_view bytes) { return digest(bytes, EVP_sha256()); }

struct Gzip::Stream : z_stream {
    std::string packed;

    void pack(std::string_view bytes, int flush) {
        constexpr std::size_t PIECE = 65536;
        next_in = const_cast<Bytef*>(bytesOf(bytes));
        avail_in = static_cast<uInt>(bytes.size());
        // A full piece means that zlib may have more to write, so the loop goes on until one is
        // left partly empty. Output of 150000 bytes comes as 65536, 65536 and 18928. By then all
        // input has been taken, so bytes need not outlive the call.
        do {
            const std::size_t done = packed.size();
            packed.resize(done + PIECE);
            next_out = bytesOf(packed) + done;
            avail_out = PIECE;
            deflate(this, flush);
            packed.resize(packed.size() - avail_out);
        } while (avail_out == 0);
    }
};

// make_unique zeroes the z_stream part, and null allocator fields make zlib use its own.
Gzip::Gzip() : stream_(std::make_unique<Stream>()) {
    if (deflateInit2(stream_.get(), Z_DEFAULT_COMPRESSION, Z_DEFLATED, GZIP_WINDOW, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::bad_alloc();
}

Gzip::~Gzip() { deflateEnd(stream_.get()); }

void Gzip::add(std::string_view bytes) { stream_->pack(bytes, Z_NO_FLUSH); }

// Ends the stream and moves the bytes out, so it is called once, after the last add().
std::string Gzip::finish() {
    stream_->pack({}, Z_FINISH);
    return std::move(stream_->packed);
}

std::string gzip(std::string_view bytes) {
    Gzip packer;
    packer.add(bytes);
    return packer.finish();
}

std::optional<std::string> gunzip(std::string_view packed, std::size_t largest) {
    z_stream stream{};
    if (inflateInit2(&stream, GZIP_WINDOW) != Z_OK) throw std::bad_alloc();
    stream.next_in = const_cast<Bytef*>(bytesOf(packed));
    stream.avail_in = static_cast<uInt>(packed.size());
    std::string result;
    int state = Z_OK;
    // Stops at the end of the stream, at an error, or once the limit is passed, so the result
    // outgrows largest by 65536 bytes at most. Input that breaks off ends in Z_BUF_ERROR, as no
    // progress is possible.
    while (state == Z_OK && result.size() <= largest) {
        const std::size_t done = result.size();
        result.resize(done + 65536);
        stream.next_out = bytesOf(result) + done;
        stream.avail_out = 65536;
        state = inflate(&stream, Z_NO_FLUSH);
        result.resize(result.size() - stream.avail_out);
    }
    inflateEnd(&stream);
    // The size is checked again, because the last piece can end the stream and pass the limit at
    // once.
    if (state != Z_STREAM_END || result.size() > largest) return {};
    return result;
}

std::string lzma(std::string_view bytes) {
    lzma_options_lzma options;
    lzma_lzma_preset(&options, LZMA_PRESET_DEFAULT);
    lzma_stream stream = LZMA_STREAM_INIT;
    if (lzma_alone_encoder(&stream, &options) != LZMA_OK) throw std::bad_alloc();
    std::string result(lzma_stream_buffer_bound(bytes.size()), '\0');
    if (!runLzma(stream, bytes, result)) throw std::bad_alloc();
    return result;
}

std::optional<std::string> unlzma(std::string_view packed, std::size_t largest) {
    // 64 MiB; a stream whose header asks for a larger dictionary fails to decode and gives none.
    constexpr std::uint64_t MOST_MEMORY = 64 << 20;
    lzma_stream stream = LZMA_STREAM_INIT;
    if (lzma_alone_decoder(&stream, MOST_MEMORY) != LZMA_OK) throw std::bad_alloc();
    // The whole room is taken up front, so largest costs memory even for a tiny input; longer
    // output does not fit and gives none.
    std::string result(largest, '\0');
    if (!runLzma(stream, packed, result)) return {};
    return result;
}

std::string secureRandomBytes(std::size_t count) {
    std::string result(count, '\0');
    // Throws rather than hand out the zeros that the string was filled with.
    if (RAND_bytes(bytesOf(result), static_cast<int>(count)) != 1) throw std::runtime_error("No random source.");
    return result;
}

}  // namespace base
