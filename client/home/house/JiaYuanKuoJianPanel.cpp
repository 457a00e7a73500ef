/*
 * Shows how far the player's home is from a larger yard and sends the request once both conditions
 * hold. `ShowView` counts the furniture into `jiajuCount`, which `Expand` reads later, so the view
 * has to be built first.
 */
#include "client/home/house/JiaYuanKuoJianPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int neededLevel = 12, neededPieces = 100;

// Shows either the way to go or the mark of completion: a level of 7 gives "7 / 12" and `go`, a
// level of 12 gives `done`.
void ShowCondition(int have, int need, Label& progress, Sprite& bar, Node& go, Node& done) {
    progress.SetText(std::to_string(have) + " / " + std::to_string(need));
    bar.FillAmount(HeroLook::Share(have, need));
    go.Active(have < need);
    done.Active(have >= need);
}
}

void JiaYuanKuoJianPanel::OnStart() {
    OnClick(Bind(this, &JiaYuanKuoJianPanel::BtnClick), btnKuoJian, btnGo1, btnGo2);
    ShowView();
}

void JiaYuanKuoJianPanel::ShowView() {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    if (home->kuozhan != 0) return;
    jiajuCount = 0;
    // Each entry of the right type counts, so two pieces with one id make two. Ids without a row
    // are passed over.
    for (int id : *home->jiajus)
        if (Ref<StaticJiaYuanZhuangBanVo> row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(id))
            jiajuCount += row->jiajuType == Home::FURNITURE;
    txtTiaoJian1->SetText(Tr("dishiwupi0048"));
    txtTiaoJian2->SetText(Tr("dishiwupi0049"));
    ShowCondition(home->homeLevel, neededLevel, *txtProgress1, *imgProgress1, *btnGo1, *objWanCheng1);
    ShowCondition(jiajuCount, neededPieces, *txtProgress2, *imgProgress2, *btnGo2, *objWanCheng2);
}

void JiaYuanKuoJianPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnKuoJian) return Expand();
    if (clicked == btnGo2) Panels().Create(PANEL_ID::JiaYuanShopPanel);
    else if (auto house = Panels().Open<JiaYuanHousePanel>()) house->Create(Home::OWN);
    Panels().Destroy(panelId);
}

void JiaYuanKuoJianPanel::Expand() {
    if (Data().jiaYuanModel->kuozhan != 0) return;
    // The button works at any time, so the conditions are checked here.
    if (jiajuCount < neededPieces || Data().jiaYuanModel->homeLevel < neededLevel) return Tip(Tr("dishiwupi0051"));
    HomeRequest::Send(HomeRequest::EXPAND);
    Tip(Tr("dishiwupi0050"));
    Panels().Destroy(panelId);
}
