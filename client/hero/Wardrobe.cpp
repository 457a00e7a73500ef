/*
 * Sends an unequip request for each piece in the hero's list, naming hero and piece by index; an
 * empty list sends nothing.
 */
#include "client/hero/Wardrobe.h"

#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"

void Wardrobe::TakeAllOff(Ref<HeroVo> hero) {
    constexpr int TakeOff = 2;
    for (const Ref<EquipVo>& piece : *hero->equips) Send<HeroEquipPacket>(hero->index, TakeOff, piece->index);
}
