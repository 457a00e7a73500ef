/*
 * Offers the packs of a series one at a time, together with a text about a fixed hero. ShowView
 * looks for the first pack not yet bought and derives the shown pack, its number and its end time
 * from that place. BtnClick either buys the shown pack or opens the hero's story.
 */
#include "client/shop/giftpack/ZhengYiLiBaoPanel.h"

#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"

namespace {
constexpr int FeaturedHero = 80600002, LastPack = 1004;
}

void ZhengYiLiBaoPanel::OnStart() {
    // Looked up before the base class starts, so that a redraw from then on finds the hero.
    staticHeroVo = Tables().staticHeroPool->GetStaticDataVo(FeaturedHero);
    OnClick(Bind(this, &ZhengYiLiBaoPanel::BtnClick), btnStroy);
    GiftPackPanel::OnStart();
}

void ZhengYiLiBaoPanel::OnFrame() { txtCountDown->SetText(AITool::GetCountDownString(targetTime)); }

void ZhengYiLiBaoPanel::ShowView(Value) {
    const ChuFaLiBaoModel& packs = *Data().chuFaLiBaoModel;
    // A negative place means that every pack is bought. The last one is then shown as bought,
    // instead of an empty panel.
    const int place = FirstUnbought(packs.zhengyiIDs);
    ShowPack(place < 0 ? LastPack : packs.zhengyiIDs->At(place));
    ShowBought(place < 0, btnYiGouMai);
    targetTime = WindowEnd(staticChuFaLiBaoVo, packs.zhengyiIDs, packs.zhengYiStartTimes, targetTime);
    // Places count from 0 and the sprites from 1, so place 2 shows ZYLB_3. When all are bought,
    // both sprites keep the name they had.
    if (place >= 0)
        for (const Ref<Sprite>& number : {imgNum, imgNum1}) number->SpriteName("ZYLB_" + std::to_string(place + 1));
    // Line breaks in the hero's text become spaces, so that it runs on as one paragraph in the
    // label.
    if (staticHeroVo) txtDesc->SetText(Text::Replace(staticHeroVo->battleDuty, "\n", " "));
    if (staticChuFaLiBaoVo) txtDesc1->SetText(staticChuFaLiBaoVo->desc);
}

void ZhengYiLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy) BuyBefore(targetTime, staticChongZhiVo, PayButton::ZhengYiLiBaoPanel);
    else if (clicked == btnStroy) Shortcuts::OpenStory(staticHeroVo);
}
