/*
 * Encodes samples as Ogg Vorbis in memory. Write lets libsndfile work on a Target as if it were a
 * file, feeds it in portions and closes it; only then are the bytes complete, and Renumber goes
 * over their pages to make equal input give equal output.
 */
#include "tools/pack/OggWriter.h"

#include <sndfile.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstring>
#include <stdexcept>

namespace {
constexpr sf_count_t Portion = 4096;  // the encoder keeps each portion on the stack
// On libsndfile's scale from 0 to 1, where more means better sound and more bytes.
constexpr double Quality = 0.3;

// A file in memory: the callbacks get it back through the `user` pointer, and `at` is where the
// next write goes.
struct Target {
    std::string bytes;
    size_t at = 0;

    static Target& Of(void* user) { return *static_cast<Target*>(user); }
    static sf_count_t Size(void* user) { return static_cast<sf_count_t>(Of(user).bytes.size()); }
    static sf_count_t Seek(sf_count_t offset, int from, void* user) {
        sf_count_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? Tell(user) : Size(user);
        Of(user).at = static_cast<size_t>(std::max<sf_count_t>(0, start + offset));
        return Tell(user);
    }
    // The file is opened for writing only, so there is nothing to hand out.
    static sf_count_t Read(void*, sf_count_t, void*) { return 0; }
    static sf_count_t Write(const void* source, sf_count_t count, void* user) {
        Target& target = Of(user);
        size_t end = target.at + static_cast<size_t>(count);
        // After a seek backwards a write replaces old bytes, so the string grows only when the
        // write passes its end.
        if (end > target.bytes.size()) target.bytes.resize(end);
        std::memcpy(target.bytes.data() + target.at, source, static_cast<size_t>(count));
        target.at = end;
        return count;
    }
    static sf_count_t Tell(void* user) { return static_cast<sf_count_t>(Of(user).at); }
};

// The CRC that Ogg prescribes: highest bit first, starting at 0 and not inverted at the end. The
// common CRC-32 of zip files has the same polynomial but gives other sums.
uint32_t PageSum(const char* page, size_t size) {
    static const std::array<uint32_t, 256> table = [] {
        std::array<uint32_t, 256> sums{};
        for (uint32_t i = 0; i < 256; ++i) {
            uint32_t sum = i << 24;
            for (int bit = 0; bit < 8; ++bit) sum = sum << 1 ^ (sum >> 31 ? 0x04c11db7u : 0u);
            sums[i] = sum;
        }
        return sums;
    }();
    uint32_t sum = 0;
    for (size_t i = 0; i < size; ++i) sum = sum << 8 ^ table[sum >> 24 ^ static_cast<unsigned char>(page[i])];
    return sum;
}

/// The encoder numbers its streams by chance: all get the number 1, and each page its new checksum.
void Renumber(std::string& ogg) {
    // Offsets in the header of an Ogg page: stream number, checksum, count of pieces, and the list
    // of their sizes, which follows the 27 fixed bytes.
    constexpr size_t Number = 14, Sum = 22, Pieces = 26, Header = 27;
    auto put = [&](size_t at, uint32_t word) {
        // Ogg stores its numbers with the lowest byte first.
        for (int i = 0; i < 4; ++i) ogg[at + i] = static_cast<char>(word >> 8 * i);
    };
    for (size_t page = 0; page + Header <= ogg.size();) {
        size_t pieces = static_cast<unsigned char>(ogg[page + Pieces]), size = Header + pieces;
        if (page + size > ogg.size()) break;
        // Two pieces of 255 and 10 bytes make a page of 27 + 2 + 265 = 294 bytes.
        for (size_t i = 0; i < pieces; ++i) size += static_cast<unsigned char>(ogg[page + Header + i]);
        if (page + size > ogg.size()) break;
        put(page + Number, 1);
        // The sum is taken over the whole page with its own field at zero, and after the new
        // number is in.
        put(page + Sum, 0);
        put(page + Sum, PageSum(&ogg[page], size));
        page += size;
    }
}
}

std::string OggWriter::Write(const std::vector<float>& samples, int rate) {
    Target target;
    SF_VIRTUAL_IO io{&Target::Size, &Target::Seek, &Target::Read, &Target::Write, &Target::Tell};
    SF_INFO info{};
    info.samplerate = rate;
    info.channels = 1;
    info.format = SF_FORMAT_OGG | SF_FORMAT_VORBIS;
    SNDFILE* file = sf_open_virtual(&io, SFM_WRITE, &info, &target);
    if (!file) throw std::runtime_error(std::string("no sound: ") + sf_strerror(nullptr));
    double quality = Quality;
    // The quality has to be set before the first samples are written.
    sf_command(file, SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    auto count = static_cast<sf_count_t>(samples.size()), done = sf_count_t{0};
    while (done < count) {
        sf_count_t portion = std::min(Portion, count - done);
        if (sf_writef_float(file, samples.data() + done, portion) != portion) break;
        done += portion;
    }
    // Closing writes what the encoder still holds, and it comes before the throw so that a failure
    // frees the file too.
    bool closed = sf_close(file) == 0;
    if (done < count || !closed) throw std::runtime_error("a sound cannot be packed");
    Renumber(target.bytes);
    return target.bytes;
}
