/*
 * Checks that SmallBlocks hands out memory that is aligned, not shared and used again after it is
 * given back. The caller has to pass the size again when giving a block back, so the first test
 * keeps it beside each pointer.
 */
#include "engine/base/SmallBlocks.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <random>

TEST(SmallBlocks, NoTwoOverlapHoweverTheyComeAndGo) {
    struct Taken {
        unsigned char* bytes;
        size_t size;
        unsigned char mark;
    };
    SmallBlocks blocks;
    std::vector<Taken> taken;
    std::mt19937 chance(1);
    for (int i = 0; i < 30000; ++i) {
        // Takes about twice as often as it gives, so the number of blocks in use keeps growing.
        if (taken.empty() || chance() % 3) {
            size_t size = 1 + chance() % SmallBlocks::Largest;
            taken.push_back({static_cast<unsigned char*>(blocks.Take(size)), size, static_cast<unsigned char>(i)});
            // Sizes that are multiples of 16 are aligned to 16, others to 8.
            ASSERT_EQ(reinterpret_cast<uintptr_t>(taken.back().bytes) % (size % 16 ? 8 : 16), 0u) << size;
            std::memset(taken.back().bytes, taken.back().mark, size);
        } else {
            std::swap(taken[chance() % taken.size()], taken.back());
            auto [bytes, size, mark] = taken.back();
            taken.pop_back();
            // A block that overlapped this one would have written its own mark into it.
            ASSERT_EQ(std::count(bytes, bytes + size, mark), static_cast<ptrdiff_t>(size));
            blocks.Give(bytes, size);
        }
    }
    blocks.ReleaseAll();
}

TEST(SmallBlocks, WhatIsGivenBackServesAgain) {
    SmallBlocks blocks;
    void* first = blocks.Take(40);
    size_t spare = blocks.SpareBytes();
    blocks.Give(first, 40);
    EXPECT_EQ(blocks.SpareBytes(), spare + 40);
    // 33 bytes are served from the 40-byte block just given back.
    EXPECT_EQ(blocks.Take(33), first);
    blocks.ReleaseAll();
}
