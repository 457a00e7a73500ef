/*
 * Fills one row of the special dungeon list and answers its touches. Create takes the kind and the
 * callback from its list and draws through Show, which also runs on each RESPONSE_FUBEN_TESHU, so
 * that attempts, reward and lock follow the model. Show keeps the level it chose in staticFuBenVo,
 * and the popup of recommended heroes later reads it from there. A touch on the row itself goes to
 * the callback, which the list's owner supplied.
 */
#include "client/pve/dungeon/SpecialFuBenBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSpecialFuBenPool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenTeShuModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/pve/dungeon/SpecialFuBenInfoPanel.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

namespace {
// The formation goes to the formation editor, name and limit are keys for Tr, and background is a
// sprite name.
struct Kind {
    int formation;
    const char *name, *limit, *background;
};

constexpr Kind Kinds[] = {
    {BuZhenPacket::ID_MEINV, "emochaoxue0001", "emochaoxue0002", "fbmv"},
    {BuZhenPacket::ID_WANGLING, "emochaoxue0003", "emochaoxue0004", "fbwl"},
    {BuZhenPacket::ID_EMO, "emochaoxue0005", "emochaoxue0006", "fbem"},
};
/// The row previews no level beyond the one after this.
constexpr int LastCounted = 10;

// Kinds is indexed with type - 1, so this test has to come before each use of it. A row that has
// no data yet has type 0 and is refused.
bool IsKind(int type) { return type >= 1 && type <= std::ssize(Kinds); }
}

void SpecialFuBenBar::OnStart() {
    DungeonBar::OnStart();
    OnClick(Bind(this, &SpecialFuBenBar::BtnClick), btnBuZhen, txtTime, btnInfo);
    listening.Add(Opcodes::RESPONSE_FUBEN_TESHU, Bind(this, &SpecialFuBenBar::Show));
}

void SpecialFuBenBar::Create(Value data) {
    Ref<List<Value>> entry = data.As<List<Value>>();
    type = entry->At(0).Convert<int>();
    callback = entry->At(1).Get<Callback<void(Value)>>();
    Show({});
}

void SpecialFuBenBar::Show(Value) {
    if (!IsKind(type)) return;
    bool guided = GuideManager::Instance()->CheckFuBenTeShu(0);
    // Set on each drawing in both directions, so the three buttons come back once the guide check
    // no longer holds.
    for (const Ref<Node>& button : {txtTime->GetNode(), btnInfo, btnBuZhen}) WidgetTool::SetTappable(button, !guided);

    FubenTeShuModel& dungeons = *Data().fubenTeShuModel;
    buyTime = dungeons.getBuyTimesByType(type);
    txtTime->SetText(Challenge::AttemptsText(dungeons.getTimesByType(type)));
    // With 4 levels cleared the row shows level 5. With 10 or more it asks for level 11 and, if
    // the table has none, falls back to level 10.
    int cleared = std::min(dungeons.getLevelByType(type), LastCounted);
    staticFuBenVo = Tables().staticSpecialFuBenPool->GetStaticDataVo(type, cleared + 1);
    if (!staticFuBenVo) staticFuBenVo = Tables().staticSpecialFuBenPool->GetStaticDataVo(type, cleared);
    dropItem->Create(staticFuBenVo ? RewardText::First(staticFuBenVo->firstDrop) : "");

    const Kind& kind = Kinds[type - 1];
    txtFuBenName->SetText(Tr(kind.name));
    imgXianZhi->SetText(Tr(kind.limit));
    bg->SpriteName(kind.background);
    WidgetTool::Light(bg, IsUnlocked());
}

/// The first opens with the panel itself.
bool SpecialFuBenBar::IsUnlocked() { return type == 1 || StageRules::Passed(FubenTeShuModel::Gate(type)); }

void SpecialFuBenBar::BtnClick(Ref<Node> clicked) {
    DungeonBar::BtnClick(clicked);
    if (!IsKind(type)) return;
    // The label is compared by its node, since touches arrive as nodes. Once btnBuZhen is ruled
    // out too, whatever is not the row's own node counts as btnInfo.
    if (clicked == txtTime->GetNode()) OfferAttempts(Bind(this, &SpecialFuBenBar::OnBuyConfirm));
    else if (clicked == btnBuZhen) Shortcuts::EditFormation(Kinds[type - 1].formation);
    else if (clicked != GetNode()) ShowRecommended();
    else if (IsUnlocked()) callback(type);
    else Tip(StageRules::LockedText(FubenTeShuModel::Gate(type)));
}

void SpecialFuBenBar::ShowRecommended() {
    if (!staticFuBenVo) return;
    if (auto popup = Panels().Open<SpecialFuBenInfoPanel>()) popup->Create(staticFuBenVo->heroIds);
}

void SpecialFuBenBar::OnBuyConfirm(Value count) {
    AudioManager::instance->PlayYinXiao("19_BuyTimeSuccess");
    BuySpecial(type, count.Convert<int>());
}
