/*
 * Raises a talent on screen before the server has answered, then reconciles with its report. A
 * click takes the points from the model, locks both buttons and starts the count-up, while raising
 * stays open as the request in flight. OnTalents unlocks the buttons and closes the request once
 * the model's level equals the shown one. If that does not happen, TakeBack returns the points
 * still unanswered and redraws the row from the model.
 */
#include "client/collection/talents/TianFuShuXingCell.h"

#include "client/collection/talents/Talents.h"
#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticTianFuLevelUpPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/TianFuModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/effects/DeleteEft.h"
#include "client/ui/tweens/TweenController.h"
#include "engine/ui/SpriteAnimation.h"
#include "engine/ui/TouchArea.h"

#include <cmath>

namespace {
/// Only these are refused a single level while the page is closed.
constexpr int gatedTalents[] = {100026, 200032, 300029, 400026, 400027};
// Counting begins 0.3 seconds after a raise and lasts 1 second, so it ends at about 1.3 seconds,
// after the sparkle has been hidden.
constexpr float CountDelay = 0.3f, CountSeconds = 1, SparkleSeconds = 1, EffectSeconds = 1.5f;
constexpr Vector3 EffectPlace{0, 82, 0};
}

void TianFuShuXingCell::OnStart() {
    boxLevelUp = btnLevelUp->Get<TouchArea>();
    boxMax = btnMax->Get<TouchArea>();
    OnClick(Bind(this, &TianFuShuXingCell::BtnClick), btnLevelUp, btnMax);
    listening.Add(Opcodes::RESPONSE_TIANFU, Bind(this, &TianFuShuXingCell::OnTalents));
    ShowView();
    nowTianFuDian = Talents::Points();
}

void TianFuShuXingCell::ShowView() {
    ifUpdate = false;
    // A start still waiting on the timer would switch the count-up on again and overwrite the text
    // set below.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &TianFuShuXingCell::StartCounting));
    twBar->GetNode()->Active(false);
    tcForward->ResetToBeginning();
    tcReverse->ResetToBeginning();
    if (ShowTalent(Talents::AttributesAreOpen())) txtAdd->SetText(AttributeText());
}

/// Fewer points answer a level that the row shows already; more of them may follow a reset. The report may be
/// another's, so the request is open until the levels are there.
void TianFuShuXingCell::OnTalents(Value) {
    // The report has brought the model up to date, so giving these points back later would count
    // them twice.
    unansweredPoints = 0;
    EnableButtons(true);
    // While a request is open and the points have not risen, the row is left alone so that its
    // count-up can run on.
    if (!raising.IsOpen() || Talents::Points() > nowTianFuDian) ShowView();
    nowTianFuDian = Talents::Points();
    if (skillLevel == Talents::LevelOf(nowId)) raising.Close();
}

void TianFuShuXingCell::EnableButtons(bool enabled) {
    boxLevelUp->Enabled(enabled);
    boxMax->Enabled(enabled);
}

void TianFuShuXingCell::BtnClick(Ref<Node> clicked) {
    bool gated = clicked == btnMax || std::count(std::begin(gatedTalents), std::end(gatedTalents), nowId) > 0;
    if (gated && !Talents::AttributesAreOpen()) return Tip(Tr("dishiwupi0175", Talents::AttributesLevel));
    int before = Talents::Points(), levels = 0;
    if (clicked == btnMax) {
        levels = RaiseUpToTen();
    } else if (RaiseOnce("dishisipi0001")) {
        levels = 1;
        Data().tianfuModel->hadTianFuDianShu -= staticTianFuLevelUpVo->num;
    }
    if (levels == 0) return;
    // Comes before CountUp raises skillLevel, so the text stands at the old value until counting
    // starts.
    txtAdd->SetText(AttributeText());
    // Taken as a difference so that it covers both buttons, wherever the points were deducted.
    unansweredPoints = before - Talents::Points();
    EnableButtons(false);
    raising.Open(Bind(this, &TianFuShuXingCell::TakeBack));
    CountUp(levels);
    if (Ref<Node> effect = Make("Effects/tianfushuxing/tianfushuxing", EftGroup, EffectPlace))
        effect->GetOrAdd<DeleteEft>()->deleteTime = EffectSeconds;
}

/// Levels that the server has not granted by now were refused or lost, even if some other report came meanwhile.
void TianFuShuXingCell::TakeBack(Value) {
    // The exchange also clears the amount, so a second call adds nothing.
    Data().tianfuModel->hadTianFuDianShu += std::exchange(unansweredPoints, 0);
    EnableButtons(true);
    if (skillLevel != Talents::LevelOf(nowId)) ShowView();
}

void TianFuShuXingCell::CountUp(int levels) {
    Ref<SkillAttributeVo> attribute = Talents::AttributeOf(staticTianFuVo);
    ifUpdate = false;
    // Read before skillLevel goes up, as this is where the count begins. With a growth of 4 and 10
    // levels, addValue becomes 40.
    nowValue = Number::ToInt(Talents::ValueAt(staticTianFuVo, skillLevel));
    addValue = attribute ? Number::ToInt(attribute->growValue * static_cast<float>(levels)) : 0;
    skillLevel += levels;
    ShowLevel();
    AITool::SetImgGrey(GetNode(), !Talents::AttributesAreOpen());

    twBar->GetNode()->Active(true);
    twBar->ResetToBeginning();
    twBar->PlayForward();
    for (const Ref<TweenController>& tweens : {tcForward, tcReverse}) {
        tweens->ResetToBeginning();
        tweens->PlayForward();
    }
    eft->GetNode()->Active(true);
    eft->ResetToBeginning();
    Ref<TimeLine> timers = TimeLine::GetInstance();
    // Without an attribute there is nothing to count, and OnFrame relies on this: it uses the
    // attribute without checking it.
    if (attribute) timers->AddTimeEvent(Bind(this, &TianFuShuXingCell::StartCounting), CountDelay, {}, GetNode());
    timers->AddTimeEvent(Bind(this, &TianFuShuXingCell::HideSparkle), SparkleSeconds, {}, GetNode());
}

void TianFuShuXingCell::StartCounting(Value) {
    ifUpdate = true;
    nowTm = Clock::Time();
}

void TianFuShuXingCell::HideSparkle(Value) { eft->GetNode()->Active(false); }

void TianFuShuXingCell::OnFrame() {
    if (!ifUpdate) return;
    float share = (Clock::Time() - nowTm) / CountSeconds;
    // The last frame adds addValue itself instead of a share, so the count ends on the exact sum
    // even when a frame comes late. From 100 with 40 to add, half the time shows 120 and the end
    // 140.
    ifUpdate = share < 1;
    int gained = ifUpdate ? Number::ToInt(std::floor(share * static_cast<float>(addValue))) : addValue;
    txtAdd->SetText(AITool::GetAttributeDesc(Talents::AttributeOf(staticTianFuVo)->type) + "+" +
                    std::to_string(nowValue + gained));
}
