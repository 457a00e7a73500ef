#pragma once

#include "client/ui/BasePanel.h"

class JiaYuanModel;
class JiaYuanZhuangBanStage;

/// A home: the player's own, or one he visits.
// TODO: the buildings, the workers, the visitors and the log.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanPanel") JiaYuanPanel : public BasePanel {
public:
    int homeType = 0;  // 0 his own, 1 a visited one
    CHILD Ref<JiaYuanZhuangBanStage> zhuangBan;
    CHILD Ref<Node> btnZhuangBan;

    void SuperAwake() override;
    void Create(int type);
    void BtnClick(Ref<Node> clicked);
};
