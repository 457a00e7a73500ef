#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// What the panels of the daily and the special dungeons share: a row for each kind, one of which may be unfolded.
class DungeonPanel : public BasePanel {
public:
    static constexpr int NoKind = -1;

    CHILD Ref<EndlessScrollView> myscroller;
    CHILD Ref<Node> btnSaoDang;
    CHILD Ref<Node> imgTip;
    int nowType = NoKind;  // the unfolded kind

protected:
    /// Unfolds a kind, or folds it when it was unfolded.
    void Toggle(int kind);
    /// Lists the kinds anew and keeps the scroll position. `onClick` gets the kind of a touched row.
    void ListKinds(Ref<List<int>> kinds, std::string kindRow, std::string levelRow, Callback<void(Value)> onClick);
};
