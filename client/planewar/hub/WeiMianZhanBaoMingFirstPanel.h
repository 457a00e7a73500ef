#pragma once

#include "client/ui/BasePanel.h"

/// Greets the player in the name of his faction, once in every war, and hands over to the hub.
class PANEL(WeiMianZhanBaoMingFirstPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanBaoMingFirstPanel") WeiMianZhanBaoMingFirstPanel : public BasePanel {
public:
    CHILD Ref<Label> txtTianQi1;
    CHILD Ref<Label> txtTianQi2;
    CHILD Ref<Label> txtFeiLun1;
    CHILD Ref<Label> txtFeiLun2;
    CHILD Ref<Node> objTianQi;
    CHILD Ref<Node> objFeiLun;
    Ref<Label> txtWord1;
    Ref<Label> txtWord2;
    // The two lines that are typed out. Unless the template sets them, they are what the faction's labels say at first.
    std::string originStr1;
    std::string originStr2;
    float lastTime = 0;
    int nowIndex = 0;  // characters typed

    void ShowView(Value);

    void OnStart() override;
    void OnFrame() override;
    void Remove() override;
};
