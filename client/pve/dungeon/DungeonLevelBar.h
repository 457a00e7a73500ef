#pragma once

#include "client/core/OpenRequest.h"
#include "client/pve/dungeon/DungeonBar.h"

class DropItem;
enum class PANEL_ID : int;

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

    void OnDestroy() override;
    void Create(Value kind) override;
    virtual void Show(Value) = 0;
    void ClickBtn(Ref<Node> clicked);
    virtual void OnSaoDangConfirm(Value) = 0;
    virtual void OnBuyConfirm(Value count) = 0;

protected:
    /// The row's `OnStart`: it is drawn anew at a message, and the guide of a panel may point at its button.
    void Start(int message, PANEL_ID guidePanel);
    /// The level to attack, and the cleared one; 0 for none. `word` stands before their numbers.
    void ShowLevels(std::string word, int attackable, std::string nextDrop, int cleared, std::string clearedDrop);
    virtual void ShowReward(Ref<DropItem> icon, std::string firstDrop) = 0;
    virtual void Attack() = 0;
    /// After the request went out; the button stays off until the row is drawn again.
    void BeginFight(std::string dungeonName);
    /// Each badge stands `gap` behind the count of its reward.
    void ShowBadges(bool doubled, float gap);

private:
    void AllowAttack(Value);

    int guidePanel = 0;
    int next = 0;  // 0 without a level to attack
    OpenRequest attacking;
};
