#include "client/home/JiaYuanPanel.h"

#include "client/home/JiaYuanZhuangBanStage.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"

void JiaYuanPanel::SuperAwake() {
    BasePanel::SuperAwake();
    OnClick(Bind(this, &JiaYuanPanel::BtnClick), btnZhuangBan);
}

void JiaYuanPanel::Create(int type) {
    homeType = type;
    btnZhuangBan->Active(type == 0);
    zhuangBan->Create(type == 0 ? Data().jiaYuanModel : Data().fJiaYuanModel, 0);
}

void JiaYuanPanel::BtnClick(Ref<Node>) { zhuangBan->SetEnable(!zhuangBan->ZhuangBanMode); }
