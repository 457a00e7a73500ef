#pragma once

#include "client/core/OpenRequest.h"
#include "client/pve/dungeon/DungeonBar.h"

class DropItem;

/// The unfolded part of a dungeon: the hardest level cleared, to sweep, and the next one, to attack.
class DungeonLevelBar : public DungeonBar {
public:
    CHILD Ref<Node> shuangbei0;  // the double-reward badge of the next level
    CHILD Ref<Node> shuangbei1;  // and of the cleared one
    CHILD Ref<Node> groupLast;
    CHILD Ref<Label> txtNanDuLast;
    CHILD Ref<DropItem> iconDropLast;
    CHILD Ref<Node> btnSaoDang;
    CHILD Ref<Node> btnAttack;
    CHILD Ref<Sprite> bg;
    CHILD Ref<Label> txtNanDu;
    CHILD Ref<Node> txtFirst;  // the next level was never cleared
    CHILD Ref<DropItem> iconDrop;
    int fubenType = 0;
    int level = 0;  // the highest one cleared
    int time = 0;   // attempts left

protected:
    /// Tells the player when there is none.
    bool HasAttempt();
    /// After the request went out; the button stays off until the row is drawn again.
    void BeginFight(std::string questName);
    /// Each badge stands `gap` behind the count of its reward.
    void ShowBadges(bool doubled, float gap);
    void WarnOfMissingLevel();

private:
    void AllowAttack(Value);

    OpenRequest attacking;
};
