/*
 * Lists the loadout pages in the model's order for one hero, and steps through the heroes of the
 * formation. Create picks the hero and his slot, and Show draws him with the pages, again after
 * each loadout or hero reply. The arrows go through Step and UpdateHero back to Show.
 */
#include "client/equip/loadouts/EquipConfigPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

void EquipConfigPanel::SuperAwake() {
    OnClick(Bind(this, &EquipConfigPanel::ClickBtn), btnForward, btnNext);
    listening.Add({Opcodes::RESPONSE_EQUIPSAVE, Opcodes::RESPONSE_ROLE_HERO_INFO}, Bind(this, &EquipConfigPanel::Show));
    ForgetWearers();
}

void EquipConfigPanel::Remove() {
    listening.RemoveAll();
    // The data pool may be gone by the time the panel is removed, and the lines below need it.
    if (!DataPool::instance) return;
    Ref<EquipSaveModel> pages = Data().equipSaveModel;
    if (pages->updateIndex) Send<EquipSaveIndexsPacket>(pages->indexs);
    // Cleared after sending, so that the next closing does not send the same order again.
    pages->updateIndex = false;
    ForgetWearers();
}

void EquipConfigPanel::ForgetWearers() {
    for (const Ref<EquipSaveVo>& page : *Data().equipSaveModel->cells) page->nowHeroIndex = 0;
}

void EquipConfigPanel::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    // A hero outside the formation gives -1, which hides both arrows and leaves nowIndex as it
    // was.
    int slot = hero ? Data().buzhenVo->poses->IndexOf(hero->index) : -1;
    if (slot >= 0) nowIndex = slot;
    btnForward->Active(slot >= 0);
    btnNext->Active(slot >= 0);
    Show({});
}

void EquipConfigPanel::Show(Value) {
    if (!nowHero) return;
    nowHero = OwnHeroes::Current(nowHero);
    nowHeroInfo->Create(nowHero);
    if (Ref<StaticHeroVo> row = nowHero->GetTemplate()) imgBgType->SetPicture(HeroLook::Background(row));
    ListTool::Refill(myscroller, [&] {
        for (int index : *Data().equipSaveModel->indexs) {
            if (Ref<EquipSaveVo> page = Data().equipSaveModel->GetActive(index))
                myscroller->AddChild("UI/HeroPanel/EquipConfig/EquipConfigBar", Pack(page, nowHero));
            else Log::Warning("the order of loadouts names the unknown page " + Number::ToText(index));
        }
    });
}

void EquipConfigPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnForward) Step(-1);
    else if (clicked == btnNext) Step(1);
}

void EquipConfigPanel::Step(int step) {
    Ref<List<int>> slots = Data().buzhenVo->poses;
    for (int tried = 0; tried < slots->Count(); ++tried) {
        // Adding the count first keeps a step back from going below zero: with 6 slots, slot 0
        // leads to 0 + 6 - 1 = 5. The last try lands on the starting slot, so a lone hero finds
        // himself again.
        nowIndex = Mod(nowIndex + slots->Count() + step, slots->Count());
        if (slots->At(nowIndex) != 0) return UpdateHero(slots->At(nowIndex));
    }
}

void EquipConfigPanel::UpdateHero(int heroIndex) {
    if (Ref<HeroVo> hero = Data().heroModel->GetHero(heroIndex)) nowHero = hero;
    Show({});
}
