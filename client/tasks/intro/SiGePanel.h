#pragma once

#include "client/ui/BasePanel.h"

class AudioClip;
class Figure;

/// The comic that a new player sees first. Its end leads on to the opening story.
class PANEL(SiGePanel, "UI/GuidePanel/SiGePanel") SiGePanel : public BasePanel {
public:
    CHILD Ref<Node> btnMask;
    float destroyTime = 15.3f;  // the comic's length in seconds
    RefList<AudioClip> clips = NewList();
    CHILD Ref<Label> txtSub;
    CHILD Ref<Figure> anim1;  // its events bring the subtitles
    CHILD Ref<Figure> anim2;

    void OnStart() override;
    void RemovePanel() override;
    void Remove() override;
    /// A first tap only offers the way out.
    void BtnClick(Ref<Node> clicked);

private:
    void PlayComic(Value);
    void ShowSubtitle(std::string event);
    void Close(Value);

    bool closed = false;  // not by a logout, after which the role is somebody else's
};
