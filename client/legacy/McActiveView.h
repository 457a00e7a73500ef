#pragma once

#include "engine/prelude.h"
#include "engine/ui/SpriteAnimation.h"

class McAnimation;

/// Shows a hero as such pictures. A state goes on until another one is set.
class McActiveView : public Component {
public:
    int heroId = 0;
    int pifuId = 0;
    std::string resName;
    Ref<McAnimation> mcAnimation;
    Ref<SpriteAnimation> nowAnimation;
    std::string nowState = "Idle";
    int nowPlayTimes = -1;
    int renderQ = 0;  // depth

    void Create(int heroId, int gindex, int pifuId);
    void ChangeAnimate(std::string state, int playTimes);
    void ChangeRanderQ(int rq);
    void ChangePos(Vector3 position);
    /// Looks the other way.
    void ChangeScale();
    void Stop();
    void Resume();
    void Destroy();

private:
    Ref<SpriteAnimation> AnimationOf(const std::string& state);
};
