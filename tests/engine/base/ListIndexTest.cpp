/*
 * Compares ListIndex with a plain search while a list is changed at random. One index lives
 * through all steps, so anything it remembers from before a change would show as a wrong answer.
 * The seed is fixed, which makes a failure repeatable.
 */
#include "engine/base/ListIndex.h"

#include "engine/base/Random.h"

#include <gtest/gtest.h>

/// Whatever happens to a list, an index over it answers like a walk from its start.
TEST(ListIndexTest, AnswersLikeAWalk) {
    Random::Seed(7);
    Ref<List<int>> numbers = NewList();
    ListIndex<int> index;
    // The key is shared by neighbours: 6 and 7 both give 3, so a search has to report several
    // places, in rising order.
    auto half = [](int number) { return number / 2; };
    for (int step = 0; step < 3000; ++step) {
        int number = Random::Int(0, 60), place = numbers->IsEmpty() ? 0 : Random::Int(0, numbers->Count());
        switch (Random::Int(0, 12)) {
            case 0: numbers->Insert(place, number); break;
            case 1:
                if (!numbers->IsEmpty()) numbers->RemoveAt(place);
                break;
            case 2:
                // Replaces an element without changing the count, so the count alone can't tell
                // that the index is out of date.
                if (!numbers->IsEmpty()) numbers->PutValue(place, Value(number));
                break;
            case 3:
                // Orders by tens, largest first, and thus moves many elements at once.
                if (step % 5 == 0) numbers->Sort([](int a, int b) { return b / 10 - a / 10; });
                break;
            case 4:
                // The index is now asked about another list with equal contents.
                if (step % 50 == 0) numbers = numbers->Copy();
                break;
            default: numbers->Add(number);
        }
        std::vector<int> expected, found;
        for (int i = 0; i < numbers->Count(); ++i)
            if (half(numbers->At(i)) == number / 2) expected.push_back(i);
        index.Find(numbers, half, number / 2, [&](int at) {
            found.push_back(at);
            // Returning false lets the search go on to the next match.
            return false;
        });
        ASSERT_EQ(found, expected) << "step " << step;
    }
}
