#include "client/bag/artifacts/ShenQiHeroPosBar.h"

#include "client/prelude.h"

namespace {
constexpr std::pair<int, const char*> captions[] = {
    {-1, "beibao0005"}, {1, "dishisanpi0029"}, {2, "tianfu0003"}, {3, "jineng0004"}};
}

void ShenQiHeroPosBar::OnStart() { EndlessScrollerBar::OnStart(); }

void ShenQiHeroPosBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    pos = data.Convert<int>();
    container->Active(pos != 0);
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
