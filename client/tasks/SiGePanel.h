#pragma once

#include "client/ui/BasePanel.h"

/// The comic that a new player sees first. Its end leads on to the opening story.
// TODO: the comic's animations, voices and subtitles, and closing by itself.
class TEMPLATE("UI/GuidePanel/SiGePanel") SiGePanel : public BasePanel {
public:
    void RemovePanel() override;
    void Remove() override;

private:
    bool closed = false;  // not by a logout, after which the role is somebody else's
};
