#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class BossMeData;
class StaticBossBattleVo;

/// What the screens of the three bosses share: the life bar that is asked for anew every half minute, the daily chest
/// and the buttons around them. They are filled when the server answers their first request.
class BossPanel : public BasePanel {
public:
    CHILD Ref<Sprite> bossHpBar;
    CHILD Ref<Label> txtPercent;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Label> txtChallengeTime;
    CHILD Ref<Label> attackTime;  // the caption of the attack button
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnRank;
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnDamage;
    CHILD Ref<Node> btnAttack;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnBox;
    CHILD Ref<Sprite> imgBox;
    CHILD Ref<Node> eftTrans;  // the chest while it can be opened
    CHILD_OR_NONE Ref<Node> groupAnim;
    Ref<StaticBossBattleVo> staticBossBattleVo;  // none when the table lacks it
    int64_t lastUpdate = 0;                      // when the life was last asked for
    bool bl = false;                             // the first fill is done
    bool ifUpdateHp = false;

    void OnFrame() override;

protected:
    /// From the present model: a relink replaces it while the panel stays.
    virtual Ref<BossMeData> Attacks();
    /// The three bosses' requests have the operations of `BossPacket`.
    virtual void Request(int operate);

    void BindButtons(Callback<void(Ref<Node>)> handler);
    /// Begins the first fill.
    void Meet(Ref<StaticBossBattleVo> row);
    std::string BossName();
    int64_t RowHp();
    void ShowChest();
    /// "Attempts(2/3)" on the attack button.
    void ShowAttemptsLeft();
    /// Claims the chest, or previews its rewards so many times over.
    void TouchChest(int factor);
    int ChestFactor();
    void ShowDamage();
    void ShowSkills(bool withRules);

private:
    OpenRequest claiming;
};
