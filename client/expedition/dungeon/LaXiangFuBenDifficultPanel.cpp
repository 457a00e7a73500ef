/*
 * Offers the levels of one dungeon kind, in a window and as list rows. The window's Create only
 * notes the kind and shows the panel; its Show draws the contents when a dungeon message arrives.
 * A challenge turns the level sprites off until Show runs again, by a message or through the
 * callback given to challenging. The explanation slides between infoY and the origin, and the row
 * sends the same challenge request under its own guard.
 */
#include "client/expedition/dungeon/LaXiangFuBenDifficultPanel.h"

#include "client/core/resources/ResourceManager.h"
#include "client/expedition/dungeon/FigureDungeon.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/LaXiangModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/WidgetTool.h"

void LaXiangFuBenDifficultPanel::OnStart() {
    Listener::Click click = Bind(this, &LaXiangFuBenDifficultPanel::BtnClick);
    OnClick(click, btnInfo, txtTime, groupInfo);
    for (const Ref<Sprite>& level : *groupNanDu) OnClick(click, level);
    groupInfo->Active(false);
    // Noted before any slide moves the node, as both directions use it.
    infoY = groupInfo->Position();
    listening.Add(Opcodes::RESPONSE_LAXIANG_FUBEN, Bind(this, &LaXiangFuBenDifficultPanel::Show));
}

void LaXiangFuBenDifficultPanel::Create(int kind) {
    fubenType = kind;
    // The qualifier is needed, since this class's Show(Value) hides the base's.
    BasePanel::Show();
}

void LaXiangFuBenDifficultPanel::Show(Value) {
    challenging.Close();
    AllowLevels(true);
    imgAdd->SpriteName("laxiangAdd" + std::to_string(Data().fubenHuoDongModel->week));
    imgBg->SetPicture(ResourceManager::instance->GetBigPic("laxiangfubenBg" + std::to_string(fubenType)));
    imgTitle->SpriteName("laxiangfubenTitle" + std::to_string(fubenType));
    FigureDungeon::ShowAttempts(txtTime);
    for (int i = 0; i < groupNanDu->Count(); ++i)
        WidgetTool::Light(groupNanDu->At(i), FigureDungeon::IsOpen(fubenType, i + 1));
}

void LaXiangFuBenDifficultPanel::AllowLevels(bool allowed) {
    for (const Ref<Sprite>& level : *groupNanDu) WidgetTool::SetTappable(level->GetNode(), allowed);
}

void LaXiangFuBenDifficultPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo || clicked == groupInfo) return SlideInfo(clicked == btnInfo);
    if (clicked == txtTime->GetNode())
        return FigureDungeon::OfferAttempts("diwupi0106", Bind(this, &LaXiangFuBenDifficultPanel::Buy));
    // Every other clickable node has returned by now, so this is a level sprite; index 0 is level
    // 1.
    int level = groupNanDu->IndexOf(clicked->Get<Sprite>()) + 1;
    if (!FigureDungeon::MayChallenge(fubenType, level)) return;
    FigureDungeon::Challenge(fubenType, level);
    AllowLevels(false);
    challenging.Open(Bind(this, &LaXiangFuBenDifficultPanel::Show));
}

void LaXiangFuBenDifficultPanel::Buy(Value count) { FigureDungeon::BuyAttempts(count.Convert<int>()); }

void LaXiangFuBenDifficultPanel::SlideInfo(bool in) {
    groupInfo->Active(true);
    // No taps during the slide; OnInfoSlid gives them back.
    WidgetTool::SetTappable(groupInfo, false);
    Ref<TweenPosition> slide = groupInfo->Get<TweenPosition>();
    slide->from = in ? infoY : Vector3{};
    slide->to = in ? Vector3{} : infoY;
    slide->SetOnFinished(Bind(this, &LaXiangFuBenDifficultPanel::OnInfoSlid));
    // Must follow the new from and to, so that the slide begins at the right end.
    slide->ResetToBeginning();
    slide->PlayForward();
}

void LaXiangFuBenDifficultPanel::OnInfoSlid() {
    // A slide that ended at infoY was the way out, so the node is hidden.
    groupInfo->Active(groupInfo->Get<TweenPosition>()->to != infoY);
    WidgetTool::SetTappable(groupInfo, true);
}

// ---- the row

void LaXiangFuBenDifficultBar::OnCreate() { originColor = txtNanDu0->TextColor(); }

void LaXiangFuBenDifficultBar::OnStart() { OnClick(Bind(this, &LaXiangFuBenDifficultBar::ClickLevel), bar0, bar1); }

void LaXiangFuBenDifficultBar::Create(Value levels) {
    SelfScrollBar::Create(levels);
    challenging.Close();
    Ref<ListBase> list = levels.As<ListBase>();
    if (!list) return;
    bar0->GetNode()->Active(list->Count() > 0);
    bar1->GetNode()->Active(list->Count() > 1);
    // The first entry serves twice: a list of 2 and 3 gives kind 2, nandu0 2 and nandu1 3.
    if (list->Count() > 0) fubenType = nandu0 = list->ValueAt(0).Convert<int>();
    // With one entry nandu1 keeps its old value, but bar1 is inactive.
    if (list->Count() > 1) nandu1 = list->ValueAt(1).Convert<int>();
    ShowEntry(bar0, txtNanDu0, nandu0);
    ShowEntry(bar1, txtNanDu1, nandu1);
}

void LaXiangFuBenDifficultBar::ShowEntry(Ref<Image> picture, Ref<Label> label, int level) {
    bool reached = level <= Data().laxiangModel->level;
    label->SetText(Tr("fuben0006") + std::to_string(level));
    // originColor was read from txtNanDu0 in OnCreate, before any darkening, and serves both
    // labels.
    label->TextColor(reached ? originColor : Color::Black());
    WidgetTool::Light(picture, reached);
}

void LaXiangFuBenDifficultBar::ClickLevel(Ref<Node> clicked) {
    int level = clicked == bar0->GetNode() ? nandu0 : nandu1;
    // MayChallenge comes first, so a refused tap doesn't use up challenging.
    if (FigureDungeon::MayChallenge(fubenType, level) && challenging.TryOpen())
        FigureDungeon::Challenge(fubenType, level);
}
