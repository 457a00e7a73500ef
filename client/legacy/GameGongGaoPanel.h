#pragma once

#include "engine/prelude.h"

/// A notice from an address of its own. It goes by itself when there is none.
class GameGongGaoPanel : public Component {
public:
    CHILD Ref<Label> txtMsg;
    CHILD Ref<Node> btnClose;
    CHILD Ref<Node> bgClose;
    std::string ggUrl;  // the deployment's, when the template names no other

    void OnStart() override;

private:
    Task LoadGongGao();
    void Close(Ref<Node> clicked);
};
