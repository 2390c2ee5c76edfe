/*
 * Turns finished samples into files: one channel into 16-bit WAV, two channels into Ogg Vorbis.
 * writeWav puts out a header and then the samples in one go. writeOgg hands the encoder one part
 * after another; each goes through analysis blocks, packets and pages before it reaches the disk,
 * and an empty part at the end brings out what the encoder still holds.
 */
#include "art/sounds/Export.h"

#include <vorbis/vorbisenc.h>

#include <fstream>

namespace art {

void writeWav(const Wave& wave, const std::string& file) {
    std::ofstream out(file, std::ios::binary);
    const auto number = [&](std::uint32_t value, int bytes) {
        // Low byte first, as RIFF wants it: 300 in two bytes becomes 44 and 1.
        for (int i = 0; i < bytes; ++i) out.put(static_cast<char>(value >> 8 * i));
    };
    constexpr auto PER_SECOND = static_cast<std::uint32_t>(RATE);
    const auto length = static_cast<std::uint32_t>(2 * wave.size());
    // The first size counts what comes after it, 36 bytes of header and the data. One second has
    // 44100 samples, so length is 88200 and the first size 88236.
    out << "RIFF", number(36 + length, 4), out << "WAVEfmt ", number(16, 4), number(1, 2), number(1, 2);
    number(PER_SECOND, 4), number(2 * PER_SECOND, 4), number(2, 2), number(16, 2), out << "data", number(length, 4);
    // Samples have to lie between -1 and 1, as only the low two bytes of the rounded value are
    // written: -0.5 becomes -16384, which is 00 C0 in the file.
    for (const double sample : wave) number(static_cast<std::uint32_t>(std::lround(sample * 32767)), 2);
}

namespace {

// libvorbis wants its parts made and freed in this order.
class OggFile {
public:
    explicit OggFile(const std::string& file) : out_(file, std::ios::binary) {
        constexpr int SERIAL = 1;  // any, but always the same
        constexpr float QUALITY = 0.4f;
        vorbis_info_init(&info_);
        if (vorbis_encode_init_vbr(&info_, 2, static_cast<long>(RATE), QUALITY))
            throw std::runtime_error("Vorbis does not start");
        vorbis_comment_init(&comment_);
        vorbis_analysis_init(&state_, &info_);
        vorbis_block_init(&state_, &block_);
        ogg_stream_init(&stream_, SERIAL);
        ogg_packet head, comment, code;
        vorbis_analysis_headerout(&state_, &comment_, &head, &comment, &code);
        for (ogg_packet* packet : {&head, &comment, &code}) ogg_stream_packetin(&stream_, packet);
        // Flushing closes the page even if it is not full, since Vorbis wants its sound to start
        // on a page of its own after the headers.
        writePages(ogg_stream_flush);
    }
    ~OggFile() {
        ogg_stream_clear(&stream_);
        vorbis_block_clear(&block_);
        vorbis_dsp_clear(&state_);
        vorbis_comment_clear(&comment_);
        vorbis_info_clear(&info_);
    }
    OggFile(const OggFile&) = delete;
    OggFile& operator=(const OggFile&) = delete;

    // Nothing more means the end.
    void write(std::span<const double> left, std::span<const double> right) {
        if (!left.empty()) {
            float** buffer = vorbis_analysis_buffer(&state_, static_cast<int>(left.size()));
            std::ranges::copy(left, buffer[0]);
            std::ranges::copy(right, buffer[1]);
        }
        // A count of 0 tells libvorbis that the stream ends. It then gives out its last blocks and
        // marks the last packet, upon which pageout also releases a page that is not full.
        vorbis_analysis_wrote(&state_, static_cast<int>(left.size()));
        while (vorbis_analysis_blockout(&state_, &block_) == 1) {
            vorbis_analysis(&block_, nullptr);
            vorbis_bitrate_addblock(&block_);
            for (ogg_packet packet; vorbis_bitrate_flushpacket(&state_, &packet);) {
                ogg_stream_packetin(&stream_, &packet);
                writePages(ogg_stream_pageout);
            }
        }
    }

private:
    // The caller chooses when a page is due: ogg_stream_pageout waits until enough has gathered,
    // ogg_stream_flush does not wait.
    void writePages(int (*next)(ogg_stream_state*, ogg_page*)) {
        for (ogg_page page; next(&stream_, &page);) {
            out_.write(reinterpret_cast<const char*>(page.header), page.header_len);
            out_.write(reinterpret_cast<const char*>(page.body), page.body_len);
        }
    }

    std::ofstream out_;
    vorbis_info info_;
    vorbis_comment comment_;
    vorbis_dsp_state state_;
    vorbis_block block_;
    ogg_stream_state stream_;
};

}  // namespace

void writeOgg(const Sound& sound, const std::string& file) {
    constexpr std::size_t PART = 4096;
    OggFile ogg(file);
    // A sound with fewer than two channels throws here. The right channel must be as long as the
    // left, whose length alone drives the loop.
    const std::span<const double> left = sound.at(0), right = sound.at(1);
    for (std::size_t at = 0; at < left.size(); at += PART) {
        const std::size_t count = std::min(PART, left.size() - at);
        ogg.write(left.subspan(at, count), right.subspan(at, count));
    }
    ogg.write({}, {});
}

}  // namespace art
