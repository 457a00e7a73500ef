#pragma once

#include "client/core/ListeningComponent.h"

class ChatDescSorter;
class ChatVo;
class StaticServerListVo;

/// A chat message with its sender and its bubble, at the left or, for the player's own, at the right.
class ChatBarView : public ListeningComponent {
public:
    /// What the largest bubble holds. The rest of a higher text is cut off.
    static constexpr int HighestText = 160;

    CHILD Ref<Image> imgHead;
    CHILD Ref<Image> zhuanshengTex;
    CHILD Ref<Node> objTeamLeader;
    CHILD Ref<Widget> titleContainer;  // the line with the name
    CHILD Ref<Label> txtName;
    CHILD Ref<Image> imgTitle;
    CHILD Ref<Sprite> imgTitleLevelBg;  // the value of a plane-war title
    CHILD Ref<Label> txtTitleLevel;
    CHILD Ref<Widget> titleLevelRoom;  // keeps its place free in the line
    CHILD Ref<Sprite> imgZhenYing;
    CHILD Ref<Label> txtSiLiao;  // who gets the player's private message
    CHILD Ref<Widget> objTeamMember;
    CHILD Ref<Label> txtServer;
    CHILD Ref<Sprite> imgBg;  // the bubble, and its ornaments: lower left, lower right, upper right
    CHILD Ref<Sprite> imgBgIconZX;
    CHILD Ref<Sprite> imgBgIconYX;
    CHILD Ref<Sprite> imgBgIconYS;
    CHILD Ref<Node> descContainer;
    Ref<ChatDescSorter> desc;
    Ref<ChatVo> chatVo;

    void Create(Ref<ChatVo> message);
    void ShowView();
    /// The sprite of the server's side while the plane war's finals run, else empty.
    std::string GetWeiMianIcon(Ref<StaticServerListVo> server);
    /// Lets the rebirth mark shine once, if this is the message.
    void ShowZhuanShengEft(Value message);
    /// Players of other servers may have the same name.
    static bool IsOwn(Ref<ChatVo> message);

    void OnStart() override;

private:
    void ShowHead();
    void Shine();
    void ShowTitle();
    void ShowName(bool own);
    float LineUpName(bool own);
    void ShowText(bool own);
    void ShowBubble(bool own, float contentWidth);
};
