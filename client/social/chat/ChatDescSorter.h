#pragma once

#include "engine/prelude.h"

class ChatVo;
class StaticBiaoQingVo;

/// Lays out a chat message in lines: its text in short labels, and the emotes between them.
/// `AddLabels` comes first, then `GetSize` measures or `Initialize` builds.
class TEMPLATE("UI/ChatPanel/ChatDesc") ChatDescSorter : public Component {
public:
    Pivot pivot = Pivot::Left;  // or Right: the lines end at the right edge
    CHILD Ref<Widget> containerOutside;
    CHILD Ref<Widget> containerInside;  // as wide as a line may be
    CHILD Ref<Label> tempLabel;         // hidden: measures, and is copied for every text
    bool supportEncoding = true;
    Label::Effect effectStyle = Label::Effect::None;
    Color color;
    Vector2 size;  // of the last layout
    // The pieces, side by side: a text, or the emote that stands for it.
    Ref<List<std::string>> result = NewList();
    RefList<StaticBiaoQingVo> vos = NewList();
    Ref<ChatVo> chatVo;

    void AddLabels(Ref<ChatVo> message);
    /// What the player reads, links written out.
    std::string GetString();
    /// Takes out the emotes that the player may not use. Returns the rest as text.
    std::string Except(Ref<List<int>> unlocked);
    Vector2 GetSize();
    void Initialize();
    Vector2 Fit(Ref<List<Vector2>> sizes);
    Vector2 Fit(RefList<Widget> widgets);

    /// The parts of an invitation into a team: a mark, its name and its id. None for any other message.
    static Ref<List<std::string>> InvitationOf(Ref<ChatVo> message);

private:
    void StyleLabel();
    void AddPiece(std::string text, Ref<StaticBiaoQingVo> emote);
    Ref<List<std::string>> LabelsOf(std::string text);
};
