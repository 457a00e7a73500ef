#include "client/bag/artifacts/ShenQiHeroPosBar.h"

#include "client/hero/HeroDefine.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
/// In the strip's order.
constexpr std::pair<int, const char*> captions[] = {{ShenQiHeroPosBar::AllTypes, "beibao0005"},
                                                    {HeroDefine::TypeAttack, "dishisanpi0029"},
                                                    {HeroDefine::TypeSupport, "tianfu0003"},
                                                    {HeroDefine::TypeDefence, "jineng0004"}};
constexpr const char* SpacerTemplate = "UI/ShenQiPanel/ShenQiHeroPosBarEmpty";
constexpr float GlideSeconds = 0.2f;
}

void ShenQiHeroPosBar::Fill(Ref<EndlessScrollView> strip) {
    strip->AddChild(SpacerTemplate, Spacer);
    for (const auto& [type, key] : captions) strip->AddChild("UI/ShenQiPanel/ShenQiHeroPosBar", type);
    strip->AddChild(SpacerTemplate, Spacer);
    strip->MoveToIndex(0);
}

int ShenQiHeroPosBar::At(Ref<EndlessScrollView> strip, Ref<Node> marker) {
    Ref<EndlessScrollerBar> nearest = ListTool::Nearest(strip, marker);
    return nearest ? Cast<ShenQiHeroPosBar>(nearest)->pos : Spacer;
}

void ShenQiHeroPosBar::Select(Ref<EndlessScrollView> strip, int active) {
    for (const Ref<EndlessScrollerBar>& bar : *strip->bars) Cast<ShenQiHeroPosBar>(bar)->SetSelect(active);
}

void ShenQiHeroPosBar::Glide(Ref<EndlessScrollView> strip, Value clicked) {
    Ref<Node> node = clicked.As<Node>();
    Ref<ShenQiHeroPosBar> entry = node ? node->Get<ShenQiHeroPosBar>() : nullptr;
    if (entry && entry->pos != Spacer && strip->bars->Contains(entry))
        strip->SpringToIndex(entry->index - 1, GlideSeconds);
}

void ShenQiHeroPosBar::OnStart() { EndlessScrollerBar::OnStart(); }

void ShenQiHeroPosBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    pos = data.Convert<int>();
    container->Active(pos != Spacer);
    imgSelect->Active(false);
    imgUnSelect->Active(true);
    for (const auto& [type, key] : captions) {
        if (type != pos) continue;
        txtPos->SetText(Tr(key));
        txtPos1->SetText(Tr(key));
    }
}

void ShenQiHeroPosBar::SetSelect(int nowPos) {
    imgSelect->Active(nowPos == pos);
    imgUnSelect->Active(nowPos != pos);
}
