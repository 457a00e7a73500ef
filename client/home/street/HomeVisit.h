#pragma once

#include "client/core/ListeningComponent.h"

/// Asks for another player's home and opens it when it comes. The wait ends with a refusal, or with the node.
class HomeVisit : public ListeningComponent {
public:
    /// A node waits for one visit at a time.
    static void Ask(Ref<Node> asker, std::string roleName);
    /// Whether a home message is a visited home: the player's own comes under the same number.
    static bool IsAnswer(Value message);

private:
    void OnHome(Value message);
    void OnResult(Value message);
};
