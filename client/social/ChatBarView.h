#pragma once

#include "engine/prelude.h"

class ChatDescSorter;
class ChatVo;

/// A chat message with its sender and its bubble, at the left or, for the player's own, at the right.
class ChatBarView : public Component {
public:
    CHILD Ref<Image> imgHead;
    CHILD Ref<Widget> titleContainer;  // the line with the name
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgBg;  // the bubble
    CHILD Ref<Node> descContainer;
    Ref<ChatDescSorter> desc;
    Ref<ChatVo> chatVo;

    void Create(Ref<ChatVo> message);
    void ShowView();
    /// Players of other servers may have the same name.
    static bool IsOwn(Ref<ChatVo> message);

private:
    void ShowHead();
    float ShowName(bool own);
    void ShowText(bool own);
};
