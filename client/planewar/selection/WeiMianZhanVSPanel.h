#pragma once

#include "client/ui/BasePanel.h"

class WeiMianZhanRoleVo;

/// One player of the selection, with his server.
class WeiMianZhanVSBar : public Component {
public:
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtServer;
    Ref<WeiMianZhanRoleVo> roleVo;

    /// Gives fixed rows their players in the server's order, which the model holds reversed. Rows beyond them are not
    /// touched.
    template <class Bar>
    static void Fill(const RefList<Bar>& bars, const RefList<WeiMianZhanRoleVo>& roles) {
        for (int i = 0; i < bars->Count() && i < roles->Count(); ++i)
            bars->At(i)->Create(roles->At(roles->Count() - 1 - i));
    }
    /// The short name; "AI" for the 0 of a player whom the server made up.
    static std::string GetServerName(int id);

    void Create(Ref<WeiMianZhanRoleVo> roleVo);
    virtual void ShowView();
    /// Binds the widgets by their places among the children, for a template that names them otherwise.
    virtual void Reset();
};

/// The leading players of both factions side by side, as they stand when it opens.
class PANEL(WeiMianZhanVSPanel, "UI/WeiMianZhanPanel/WeiMianZhanVSPanel1/WeiMianZhanVSPanel") WeiMianZhanVSPanel
    : public BasePanel {
public:
    CHILDREN(10) RefList<WeiMianZhanVSBar> bar1 = NewList();  // TianQi
    CHILDREN(10) RefList<WeiMianZhanVSBar> bar2 = NewList();

    void OnStart() override;
};
