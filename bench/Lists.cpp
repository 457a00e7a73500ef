/*
 * Fills an endless list with rows, times its opening, and then compares jumps in a list of 10,000
 * rows with the same jumps in one of 100. One list object serves all runs, so it is emptied before
 * it is filled anew.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/Engine.h"
#include "engine/assets/Template.h"

/// A long list opens at once, and scrolls as lightly as a short one.
void BenchLists() {
    Bench bench(Bench::With::Client);
    Ref<Node> node =
        Template::Read("list: ClipPanel size=640x900 ScrollView EndlessScrollView", "bench.ui")->Instantiate(nullptr);
    Ref<EndlessScrollView> list = node->Get<EndlessScrollView>();

    auto open = [&](int rows) {
        for (int i = 0; i < rows; ++i) list->AddChild("Test0", i);
        list->Init();
    };
    auto clear = [&] {
        list->Remove();
        Object::FreeUnused();
    };
    // Jumps stay within twenty rows from the middle: 50 to 69 of 100, 5000 to 5019 of 10,000.
    auto scroll = [&](int rows) {
        clear();
        open(rows);
        return Yardstick::Best(20, [&] {
            for (int i = 0; i < 100; ++i) list->MoveToIndex(rows / 2 + i % 20);
        });
    };
    Yardstick::Tell("list of 10,000 rows opens",
                    Yardstick::Best(
                        20, [&] { open(10000); }, clear) /
                        1000,
                    "ms", 5);
    double few = scroll(100);
    Yardstick::Compare("100 jumps in 10,000 rows", scroll(10000), "in 100 rows", few, 1.3);
}
