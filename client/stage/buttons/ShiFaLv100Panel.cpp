/*
 * Leads to the hero page, and on removal checks for an equipment pack.
 */
#include "client/stage/buttons/ShiFaLv100Panel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

void ShiFaLv100Panel::OnStart() { OnClick(Bind(this, &ShiFaLv100Panel::BtnClick), btnOK); }

void ShiFaLv100Panel::BtnClick(Ref<Node>) {
    constexpr int HeroPage = 3;
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, HeroPage);
}

void ShiFaLv100Panel::RemovePanel() { closed = true; }

// RemovePanel has to run first: it sets closed, without which no pack is checked.
void ShiFaLv100Panel::Remove() {
    if (closed) Data().chuFaLiBaoModel->CheckZhuangBei();
}
