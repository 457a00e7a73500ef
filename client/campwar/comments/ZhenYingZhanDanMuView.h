#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

/// The lanes in which comments fly to the left. Its origin is their upper right corner; see the block `CommentLanes`.
class ZhenYingZhanDanMuView : public ListeningComponent {
public:
    float deltaX = 2;   // units a frame
    float height = 20;  // of a lane
    Ref<Widget> widget;
    Ref<List<int>> lines = NewList();  // how many texts fly in each lane

    /// The player's switch, which the device remembers.
    static bool IsWanted();
    static void SetWanted(bool wanted);

    void ShowDanMu(Value text);
    void CallBackDestroy(int line);

    void OnStart() override;

private:
    int EmptiestLane();
    /// Where the next text of a lane can begin without touching the last one.
    float FreeFrom(int lane);
};

/// One flying comment. It destroys itself behind the left edge.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanDanMuCell") ZhenYingZhanDanMuCell : public Component {
public:
    CHILD Ref<Label> txtDesc;
    float speed = 0;  // units a frame
    int screenWidth = 0;
    bool ifUpdate = false;
    int line = 0;
    Callback<void(int)> cb;  // gets the lane when the text has left

    void Create(std::string text, float speed, int screenWidth, int line, Callback<void(int)> cb);

    void OnFrame() override;
};
