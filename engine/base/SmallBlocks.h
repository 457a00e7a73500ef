#pragma once

#include <array>
#include <cstddef>
#include <new>

/// A pool allocator for the game's many small objects: table rows, records, lists. Blocks of one size lie side by side
/// without the heap's own bookkeeping, which is a third of such an object. What is given back serves the next object
/// of that size; the heap gets nothing back before `ReleaseAll`. Not thread-safe.
class SmallBlocks {
public:
    static constexpr size_t Largest = 512;

    /// 1 to `Largest` bytes, aligned as any class of that size needs it.
    void* Take(size_t size) {
        Block*& first = free_[KindOf(size)];
        if (!first) first = Cut(KindOf(size));
        Block* block = first;
        first = block->next;
        return block;
    }
    void Give(void* memory, size_t size) {
        Block*& first = free_[KindOf(size)];
        first = new (memory) Block{first};
    }

    /// Bytes in the free lists.
    size_t SpareBytes() const;
    /// No block may be in use any more.
    void ReleaseAll();

private:
    struct Block {
        Block* next;
    };
    static constexpr size_t Step = sizeof(Block);

    static size_t KindOf(size_t size) { return (size + Step - 1) / Step; }
    /// Allocates a page and links its blocks into a free list.
    Block* Cut(size_t kind);

    std::array<Block*, Largest / Step + 1> free_{};
    Block* pages_ = nullptr;
};
