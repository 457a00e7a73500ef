#pragma once

#include "client/core/ListeningComponent.h"

/// The chapter's name on the stage screen. A touch, or reaching a new section, slides out what is told of it.
class StoryViewer : public ListeningComponent {
public:
    Ref<ClipPanel> panel;
    CHILD Ref<Node> groupGuanQiaName;
    // On the plate, and once more above the description.
    CHILD Ref<Label> charpterName;
    CHILD Ref<Label> charpterLevel;
    CHILD Ref<Label> charpterName1;
    CHILD Ref<Label> charpterLevel1;
    CHILD Ref<Label> txtChapterDesc;
    CHILD Ref<Node> btnHuiGu;  // opens the review
    CHILD Ref<Node> btnCloseDesc;
    CHILD Ref<TweenPosition> tp;
    bool open = false;
    bool show = false;  // a new section opens the description
    bool fuben = true;  // no stage message came yet

    void UpdateGameLevel(Value);
    void UpdateGuanQia(Value);
    void UpdateFuBen(Value);
    void Open();
    void Close();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
