#include "client/home/JiaYuanPanel.h"

#include "client/home/JiaYuanZhuangBanStage.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"

void JiaYuanPanel::SuperAwake() {
    BasePanel::SuperAwake();
    Listener::Of(btnZhuangBan)->onClick = Bind(this, &JiaYuanPanel::BtnClick);
}

void JiaYuanPanel::Create(int type) {
    homeType = type;
    btnZhuangBan->Active(type == 0);
    zhuangBan->Create(type == 0 ? DataPool::instance->jiaYuanModel : DataPool::instance->fJiaYuanModel, 0);
}

void JiaYuanPanel::BtnClick(Ref<Node>) { zhuangBan->SetEnable(!zhuangBan->ZhuangBanMode); }
