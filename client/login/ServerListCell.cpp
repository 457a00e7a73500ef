/*
 * Shows one server and, if the player has a role there, the role's name and level. Create reads
 * the entry by position, so its order must match the one in which ServerSelectPanel builds it. A
 * click makes the server the current one and then tells the callback.
 */
#include "client/login/ServerListCell.h"

#include "client/config/StaticServerListPool.h"
#include "client/login/ServerSelectPanel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"

void ServerListCell::OnStart() { OnClick(Bind(this, &ServerListCell::BtnClick), GetNode()); }

void ServerListCell::Create(Ref<List<Value>> entry) {
    GetNode()->Active(entry != nullptr);
    if (!entry) return;
    staticVo = entry->At(0).Get<Ref<StaticServerListVo>>();
    func = entry->At(1).Get<CallBackFunctionWithObject>();
    txtName->SetText(staticVo->serverName);

    // An entry without a role has two values and one with a role has four, so the count alone
    // tells them apart.
    bool played = entry->Count() > 3;
    txtRoleName->GetNode()->Active(played);
    txtLevel->GetNode()->Active(played);
    objLine->Active(!played);
    if (played) {
        txtRoleName->SetText(Literal(entry->At(2).Get<std::string>()));
        txtLevel->SetText("Lv." + std::to_string(entry->At(3).Get<int>()));
        RefList<Widget> labels = NewList();
        labels->Add(txtRoleName);
        labels->Add(txtLevel);
        UITool::SetWidgetCenter(nameContainer, labels, true, 0);
    }

    bool english = GameMain::instance->nowLanguage == LanguageDefine::English;
    txtHot->SetText(english ? "hot" : "火");
    txtNew->SetText(english ? "new" : "新");
    for (const Ref<Label>& badge : {txtHot, txtNew}) badge->FontSize(english ? 26 : 30);
    bool isNew = ServerSelectPanel::IsNewest(staticVo);
    groupXin->Active(isNew);
    groupHuo->Active(!isNew);
}

void ServerListCell::BtnClick(Ref<Node>) {
    Panels().Destroy(PANEL_ID::SelectServerPanel);
    // Address and server are stored before the callback runs, so that it already finds the new
    // choice.
    Data().logicIp = staticVo->ip;
    Data().logicPort = staticVo->port;
    GameMain::instance->serverVo = staticVo;
    if (func) func({});
}
