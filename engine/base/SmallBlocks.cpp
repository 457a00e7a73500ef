#include "engine/base/SmallBlocks.h"

#include <utility>

namespace {
constexpr size_t PageSize = 16384;
/// A page begins with the link to the one before; its blocks keep the heap's alignment.
constexpr size_t PageHead = alignof(std::max_align_t);
}

SmallBlocks::Block* SmallBlocks::Cut(size_t kind) {
    char* page = static_cast<char*>(::operator new(PageSize));
    pages_ = new (page) Block{pages_};
    size_t size = kind * Step;
    Block* first = nullptr;
    for (size_t count = (PageSize - PageHead) / size; count-- > 0;)
        first = new (page + PageHead + count * size) Block{first};
    return first;
}

size_t SmallBlocks::SpareBytes() const {
    size_t bytes = 0;
    for (size_t kind = 1; kind < free_.size(); ++kind)
        for (const Block* block = free_[kind]; block; block = block->next) bytes += kind * Step;
    return bytes;
}

void SmallBlocks::ReleaseAll() {
    while (pages_) ::operator delete(std::exchange(pages_, pages_->next));
    free_ = {};
}
