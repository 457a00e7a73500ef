#pragma once

#include "client/ui/BasePanel.h"

class InputField;
class FriendVo;

/// Gives a friend a short note, which the list shows in place of his name. Only this device keeps it.
class PANEL(FriendBeiZhuPanel, "UI/FriendPanel/FriendBeiZhuPanel") FriendBeiZhuPanel : public BasePanel {
public:
    CHILD Ref<InputField> txtBeiZhu;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> groupName;
    std::string roleId;

    /// Where the device keeps the note for a friend.
    static std::string NoteKey(std::string friendId);
    /// `pos` is not used.
    void Create(Vector3 pos, Ref<FriendVo> friendVo);
    void BtnClick(Ref<Node> clicked);
    void SuperAwake() override;
};
