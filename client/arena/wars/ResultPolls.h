#pragma once

#include "engine/prelude.h"

/// When to ask the server for the results of matches that are fought while their list is open: the next moment for
/// each match, by its number.
class ResultPolls {
public:
    using Moments = MyDictionary<int, int64_t>;

    /// For each match of the list. One that is first seen after its fight is not asked for: the list has its result.
    template <class Match>
    static void Plan(const Ref<Moments>& polls, const Match& match, int64_t fought) {
        Plan(polls, match.rank, !match.roleId1.empty() && !match.roleId2.empty() && match.winId.empty(), fought);
    }
    /// Fills `due` with the matches to ask for in this frame, and returns it.
    static Ref<List<int>> TakeDue(Ref<Moments> polls, Ref<List<int>> due);

private:
    static void Plan(Ref<Moments> polls, int match, bool undecided, int64_t fought);
};
