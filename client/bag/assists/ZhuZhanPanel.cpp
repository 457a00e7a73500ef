/*
 * Shows an owner with his assist slots and set bonuses, and plays the banter between him and an
 * assist. Create picks the owner, and Show redraws from the model, both then and at each
 * RESPONSE_ZUZHAN. A banter waits in awaited until Show finds its hero in the slot, then goes out
 * as an event that this panel hears itself. From there ShowJuQing calls itself by timer, one line
 * at a time, until the lines run out, a bubble is clicked or the owner changes.
 */
#include "client/bag/assists/ZhuZhanPanel.h"

#include "client/bag/assists/Assists.h"
#include "client/bag/assists/SpeechBubble.h"
#include "client/bag/assists/ZhuZhanCell.h"
#include "client/bag/assists/ZhuZhanJuQingVo.h"
#include "client/bag/assists/ZhuZhanZhuanShuInfoPanel.h"
#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticZhuZhanJuQingPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int FigureDepth = 3;
constexpr float SecondsPerLine = 5;
constexpr int SmallestSet = 2;
// Read with the same index as txtAdds, so it needs a key for each of those labels.
constexpr const char* setKeys[] = {"dishiwupi0104", "dishiwupi0105", "dishiwupi0106"};

int AwakenedSkin(int heroId) {
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(heroId);
    // Either row may be missing; the result is then 0, the value that ShowOwner also passes for
    // the main character.
    Ref<StaticPiFuVo> skin = awakening ? Tables().staticPiFuPool->GetStaticDataVo(awakening->skinId, heroId) : nullptr;
    return skin ? skin->pifuId : 0;
}
}

void ZhuZhanPanel::SuperAwake() {
    OnClick(Bind(this, &ZhuZhanPanel::BtnClick), btnInfo, btnZhuanShuInfo, btnList, btnAll, twTalk->GetNode());
    listening.Add(Opcodes::RESPONSE_ZUZHAN, Bind(this, &ZhuZhanPanel::Show));
    listening.Add(GameEventTypeDefine::ShowZhuZhanJuQing, Bind(this, &ZhuZhanPanel::ShowJuQing));
    SpeechBubble::Hide(twTalk);
}

void ZhuZhanPanel::Create(Ref<StaticHeroVo> owner) {
    if (owner != staticHeroVo) ShowJuQing({});  // the list opens over this panel; a banter stays with its owner
    staticHeroVo = owner;
    Show(Value());
}

// The argument goes unread: a response only signals that the model should be read again.
void ZhuZhanPanel::Show(Value) {
    if (!staticHeroVo) return;
    const int owner = staticHeroVo->templeteId;
    zhuZhanVo = Assists::RecordOf(owner);
    // May be null. The cells then hide themselves and the bonus lines go blank, while the owner is
    // still shown.
    staticZhuZhanVo = Tables().staticZhuZhanPool->GetStaticDataVo(owner);
    ShowOwner();
    for (const Ref<ZhuZhanCell>& cell : *cells) cell->Create(zhuZhanVo, staticZhuZhanVo);
    ShowSetBonuses();
    // The exchange empties awaited before the event goes out, so a later response cannot start the
    // same banter again.
    if (awaited && IsPlaced(awaited))
        Events().CallEvent(GameEventTypeDefine::ShowZhuZhanJuQing, std::exchange(awaited, nullptr));
    if (!staticZhuZhanVo) Log::Error("the assist table has no row " + std::to_string(owner));
}

void ZhuZhanPanel::ShowOwner() {
    const int owner = staticHeroVo->templeteId;
    const bool mainRole = owner == HeroDefine::MainRole;
    HeroLook::ShowQuality(imgColor, staticHeroVo->color);
    AddSpineAnim(owner, mainRole ? 0 : AwakenedSkin(owner));
    txtName->SetText(mainRole ? Literal(Data().roleVo->roleName) : staticHeroVo->heroName);
}

void ZhuZhanPanel::AddSpineAnim(int heroId, int pifuId) {
    // Show runs at each response, so the figure of the same hero is kept and not rebuilt.
    if (heroView && heroView->heroId == heroId) return;
    if (heroView) heroView->Destroy();
    heroView = HeroLook::MakeFigure(groupSkin, heroId, pifuId, FigureDepth);
}

void ZhuZhanPanel::ShowSetBonuses() {
    const int placed = staticZhuZhanVo ? Assists::ExclusivesPlaced(zhuZhanVo, staticZhuZhanVo) : 0;
    for (int i = 0; i < txtAdds->Count(); ++i) {
        // The lines stand for 2, 3 and 4 exclusive heroes. With three placed, the first two are
        // light and the last is grey.
        const int needed = SmallestSet + i;
        Ref<Label> line = txtAdds->At(i);
        line->SetText(staticZhuZhanVo ? Tr(setKeys[i]) + std::to_string(staticZhuZhanVo->GetEXAdd(needed)) + "%" : "");
        line->TextColor(placed >= needed ? colorLight : colorGrey);
    }
}

bool ZhuZhanPanel::IsPlaced(Ref<ZhuZhanJuQingVo> banter) {
    Ref<HeroVo> hero = zhuZhanVo ? zhuZhanVo->GetHeroVoByPos(banter->pos) : nullptr;
    // Slot and hero must both match, so a response to some other change leaves the banter waiting.
    return hero && hero->templateId == banter->talkVo->templateId;
}

void ZhuZhanPanel::ShowJuQing(Value data) {
    // Each call clears all bubbles first, so one speaker shows at a time and a call without data
    // simply ends the banter.
    SpeechBubble::Hide(twTalk);
    for (const Ref<ZhuZhanCell>& cell : *cells) cell->HideJuQing();
    // Also for a new banter, or two would take turns in the bubbles.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &ZhuZhanPanel::ShowJuQing));
    Ref<ZhuZhanJuQingVo> banter = data.As<ZhuZhanJuQingVo>();
    if (!banter || !banter->talkVo || banter->nowIndex >= banter->talkVo->talks->Count()) return;

    Ref<List<std::string>> lines = banter->talkVo->talks;
    if (banter->nowIndex % 2 == 0) {
        SpeechBubble::Say(twTalk, txtTalk, lines->At(banter->nowIndex));
    } else {
        for (const Ref<ZhuZhanCell>& cell : *cells) cell->ShowJuQing(banter);
    }
    // The index is raised in the banter object itself, so passing the same data on moves to the
    // next line. With two lines, the first call passes the data, and the second passes an empty
    // value, whose call five seconds later hides the last bubble.
    Value next = ++banter->nowIndex < lines->Count() ? data : Value();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ZhuZhanPanel::ShowJuQing), SecondsPerLine, next, GetNode());
}

void ZhuZhanPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) {
        Panels().Create(PANEL_ID::ZhuZhanRulePanel);
    } else if (clicked == btnList || clicked == btnAll) {
        Panels().Create(PANEL_ID::ZhuZhanSelectHeroPanel);
    } else if (clicked == twTalk->GetNode()) {
        // Goes out as the same event that a click on an assist's bubble sends, and ends the banter
        // at once.
        Events().CallEvent(GameEventTypeDefine::ShowZhuZhanJuQing, Value());
    } else if (clicked == btnZhuanShuInfo && staticZhuZhanVo) {
        if (auto overview = Panels().Open<ZhuZhanZhuanShuInfoPanel>()) overview->Create(staticZhuZhanVo);
    }
}
