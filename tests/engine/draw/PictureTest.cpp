/*
 * Checks how pictures are read from and written to bytes: PNG there and back, the packer's own
 * PNG, damaged input and sizes that are too large. Good input is compared texel by texel with a
 * picture made straight from pixels. Bad input has to give an empty Ref and a log line, which
 * LogLines collects for the test.
 */
#include "engine/draw/PictureContent.h"

#include "engine/storage/Files.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/storage/TemporaryFolder.h"
#include "tools/pack/Drawing.h"

#include <SDL_image.h>
#include <gtest/gtest.h>
#include <libdeflate.h>

TEST(PictureTest, PngKeepsColoursAndTransparency) {
    // The length is passed because the bytes contain zeros, at which a plain C string would end.
    std::string pixels(
        "\x00\x00\xff\xff"
        "\xff\x80\x00\xff"
        "\xff\x00\x00\x80"
        "\x00\x00\x00\x00"
        "\x10\x20\x30\xff"
        "\xff\xff\xff\x40",
        24);
    Ref<Picture> drawn = Picture::FromPixels(3, 2, pixels, "drawn");
    Ref<Picture> read = Picture::Decode(drawn->EncodePng(), "read");
    ASSERT_TRUE(read);
    ASSERT_EQ(read->Width(), 3);
    ASSERT_EQ(read->Height(), 2);
    for (int i = 0; i < 6; ++i) EXPECT_EQ(read->At(i % 3, i / 3), drawn->At(i % 3, i / 3)) << i;
    EXPECT_EQ(read->At(1, 0), Color::Bytes(255, 128, 0));
    EXPECT_EQ(read->At(2, 0), Color::Bytes(255, 0, 0, 128));
    EXPECT_EQ(read->At(1, 1), Color::Bytes(16, 32, 48));
    // One past the right edge gives a transparent colour and not the first texel of the next row.
    EXPECT_EQ(read->At(3, 0).a, 0) << "outside";
}

/// Pictures of the game's own packer are read by a faster way than others.
TEST(PictureTest, PackedPicturesHaveTheSamePixelsAsOthers) {
    constexpr int Size = 256;
    std::string pixels;
    // Alpha grows by row and the colour parts change along it, so each of the 256 * 256 pairs of
    // alpha and red occurs once. Rounding that goes wrong for a single pair would show.
    for (int alpha = 0; alpha < Size; ++alpha)
        for (int part = 0; part < Size; ++part)
            pixels += {static_cast<char>(part), static_cast<char>(part ^ alpha), static_cast<char>(255 - part),
                       static_cast<char>(alpha)};
    Drawing drawing(Size, Size, pixels);
    // Takes the pixels back from the drawing and not from the string above, so the test compares
    // the ways of reading and not what Drawing makes of its input.
    Ref<Picture> expected = Picture::FromPixels(Size, Size, drawing.Pixels(), "expected");
    Ref<Picture> read = Picture::Decode(drawing.Png(), "read"), other = Picture::Decode(expected->EncodePng(), "other");
    EXPECT_TRUE(read->GetContent().pixels == expected->GetContent().pixels);
    EXPECT_TRUE(other->GetContent().pixels == expected->GetContent().pixels);
}

TEST(PictureTest, BrokenBytesGiveNoPictureAndOneLogLine) {
    std::string whole = Picture::FromPixels(40, 40, std::string(6400, '\x55'), "whole")->EncodePng();
    std::string damaged = whole;
    // The first 20 bytes hold the signature, the header chunk's length and type and the width.
    // They stay whole, so the bytes still look like a PNG and fail later than foreign ones do.
    for (size_t i = 20; i < damaged.size(); i += 3) damaged[i] ^= 0x5a;
    for (const std::string& bytes : {std::string(), std::string("GIF89a is no picture of ours"), whole.substr(0, 30),
                                     damaged, std::string("\xff\xd8\xff\xe0 and nothing else")}) {
        LogLines log;
        EXPECT_FALSE(Picture::Decode(bytes, "icons/broken"));
        EXPECT_TRUE(log.Has("icons/broken")) << log.Text();
        EXPECT_EQ(std::count(log.Text().begin(), log.Text().end(), '\n'), 1) << log.Text();
    }
}

/// Their few bytes would take the memory of the whole phone.
TEST(PictureTest, AHugePictureIsRefusedBeforeItIsUnpacked) {
    std::string png = Picture::FromPixels(1, 1, "rgba", "small")->EncodePng();
    // A PNG stores its width at byte 16 and its height at byte 20, four bytes each with the
    // highest first. Replacing the lower two gives 0x3000 = 12288, which would unpack to about 600
    // MB.
    png.replace(18, 2, "\x30\0", 2);  // 12288 x 12288
    png.replace(22, 2, "\x30\0", 2);
    // The header's checksum covers its type and 13 bytes of data, 17 in all from byte 12. Without
    // a new one the file would be refused as damaged and the size never be tested.
    const uint32_t sum = libdeflate_crc32(0, &png[12], 17);
    for (int i = 0; i < 4; ++i) png[29 + i] = static_cast<char>(sum >> (24 - 8 * i));

    TemporaryFolder folder;
    SDL_Surface* small = SDL_CreateRGBSurfaceWithFormat(0, 8, 8, 24, SDL_PIXELFORMAT_RGB24);
    IMG_SaveJPG(small, (folder / "small.jpg").c_str(), 90);
    SDL_FreeSurface(small);
    std::string jpeg = Files::Read(folder / "small.jpg").value();
    EXPECT_TRUE(Picture::Decode(jpeg, "small"));
    // FF C0 starts the frame header of a baseline JPEG. Two bytes of length and one of precision
    // follow, so height and width stand at +5 and +7, and 0x5000 is 20480.
    const size_t frame = jpeg.find("\xff\xc0");
    ASSERT_NE(frame, jpeg.npos);
    jpeg.replace(frame + 5, 4, "\x50\0\x50\0", 4);  // 20480 x 20480

    for (const std::string& bytes : {png, jpeg}) {
        LogLines log;
        EXPECT_FALSE(Picture::Decode(bytes, "huge"));
        EXPECT_TRUE(log.Has("too large")) << log.Text();
    }
}
