/*
 * Draws one map of the overview and lets the player post or withdraw the hero who guards it. The
 * cell's position and the difficulty that arrives by event give the map id, and a redraw reads the
 * guard from the model afresh. Before the hero picker opens, the clicked cell broadcasts its map
 * id. The listening cells note it, so the hero picked later is stationed just where the noted id
 * matches the cell's own.
 */
#include "client/team/map/ZuDuiZongLanCell.h"

#include "client/config/StaticZuDuiBossPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"

namespace {
const Color ActiveBonus{46 / 255.0f, 1, 203 / 255.0f, 1};
const Color IdleBonus{145 / 255.0f, 145 / 255.0f, 145 / 255.0f, 1};
}

void ZuDuiZongLanCell::OnCreate() {
    OnClick(Bind(this, &ZuDuiZongLanCell::BtnClick), btnAdd, btnHero, objWeiKaiFangobjWeiKaiFang);
    listening.Add(GameEventTypeDefine::ZuDuiZongLanNanDuChange, Bind(this, &ZuDuiZongLanCell::ShowView));
    listening.Add(GameEventTypeDefine::ZuDuiZongLanNowSelectChange, Bind(this, &ZuDuiZongLanCell::ChangeNowSelect));
    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &ZuDuiZongLanCell::SelectHero));
    listening.Add(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Bind(this, &ZuDuiZongLanCell::UpdateOpcodes));
}

void ZuDuiZongLanCell::ShowView(Value difficulty) {
    // A redraw frees the withdraw button again; until then, repeated taps on the hero send nothing
    // more.
    withdrawing.Close();
    nowSelectMapNanDu = difficulty.Get<int>();
    mapId = BossMaps::MapId(nowSelectMapNanDu, id);
    // With 7 as the current map, map 6 is beaten and map 7 is not. An unbeaten map counts as
    // having guard 0, whatever the model holds.
    bool beaten = mapId < BossMaps::Current();
    int guard = beaten ? Data().zuDuiModel->GetMapHero(mapId) : 0;
    objWeiKaiFangobjWeiKaiFang->Active(!beaten);
    colorBg->Active(beaten);
    btnAdd->Active(beaten && guard < 1);
    btnHero->Active(guard > 0);
    BossMaps::ShowTemplate(heroIcon, guard);
    txtAtt->TextColor(guard > 0 ? ActiveBonus : IdleBonus);
    if (Ref<StaticZuDuiBossVo> boss = BossMaps::Boss(mapId)) txtAtt->SetText(BossMaps::BonusText(boss->att->attValue));
}

void ZuDuiZongLanCell::ChangeNowSelect(Value mapId) { nowSelectMapId = mapId.Get<int>(); }

void ZuDuiZongLanCell::UpdateOpcodes(Value) { ShowView(nowSelectMapNanDu); }

void ZuDuiZongLanCell::SelectHero(Value hero) {
    if (mapId == nowSelectMapId) BossMaps::Station(mapId, hero.As<HeroVo>());
}

void ZuDuiZongLanCell::BtnClick(Ref<Node> clicked) {
    if (clicked == btnHero) {
        if (withdrawing.TryOpen()) BossMaps::Withdraw(mapId);
    } else if (mapId >= BossMaps::Current()) {
        // The add button and the cover of an unbeaten map share this path, so the map's state
        // decides here, not the button.
        Tip(Tr("dishiyipi0117", BossMaps::BossName(mapId)));
    } else {
        Events().CallEvent(GameEventTypeDefine::ZuDuiZongLanNowSelectChange, mapId);
        BossMaps::PickGuard();
    }
}
