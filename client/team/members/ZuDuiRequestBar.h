#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class ZuDuiRoleVo;

/// Somebody who asks to join the team. The row stays until the server's message takes him off the list.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiTeamApplyBar") ZuDuiRequestBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtDamage;
    CHILD Ref<Label> txtZhuanSheng;
    CHILD Ref<Image> texHead;
    CHILD Ref<Node> btnApply;
    CHILD Ref<Node> btnRefuse;
    Ref<ZuDuiRoleVo> roleVo;

    void OnStart() override;
    void Create(Value applicant) override;
    void ShowView(Value);
    void BtnClick(Ref<Node> clicked) override;

private:
    void Answer(int operate, std::string tipKey);

    OpenRequest answering;
};
