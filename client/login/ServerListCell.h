#pragma once

#include "client/core/EventCenter.h"

class StaticServerListVo;

/// A game server to choose, with the player's role on it when there is one.
class TEMPLATE("UI/LoginPanel/SelectServerPanel/ServerListCell") ServerListCell : public Component {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> groupHuo;
    CHILD Ref<Node> groupXin;
    CHILD Ref<Label> txtHot;
    CHILD Ref<Label> txtNew;
    CHILD Ref<Widget> nameContainer;
    CHILD Ref<Label> txtRoleName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> objLine;
    Ref<StaticServerListVo> staticVo;
    CallBackFunctionWithObject func;

    /// The server, whom to tell of the choice, and perhaps the role's name and level; none hides the cell.
    void Create(Ref<List<Value>> entry);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
