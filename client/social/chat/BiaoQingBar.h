#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class StaticBiaoQingVo;

/// An emoji in the picker.
class BiaoQingCell : public Component {
public:
    CHILD Ref<Node> tsBiaoQing;
    CHILD Ref<Node> imgLock;
    Ref<StaticBiaoQingVo> staticBiaoQingVo;
    Callback<void(Value)> cb;

    /// None hides the cell.
    void Create(Ref<StaticBiaoQingVo> emoji, Callback<void(Value)> chosen);
    void ShowView();
    void BtnClick(Ref<Node> clicked);
    /// A locked emoji was touched. Does nothing; it is there for scripts.
    void GoGet();
    void OnStart() override;

private:
    bool IsUsable();
};

/// A row of the picker.
class TEMPLATE("UI/ChatPanel/BiaoQingBar") BiaoQingBar : public EndlessScrollerBar {
public:
    CHILD Ref<BiaoQingCell> biaoQingCell0;
    CHILD Ref<BiaoQingCell> biaoQingCell1;
    CHILD Ref<BiaoQingCell> biaoQingCell2;

    /// Gets a list of three emoji, each of which may be none, and the picker's callback.
    void Create(Value data) override;
};
