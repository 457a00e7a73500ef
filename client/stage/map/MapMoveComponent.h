#pragma once

#include "engine/prelude.h"

/// One layer of the stage map's landscape: tiles that leave at the left come back at the right.
class MapMoveComponent : public Component {
public:
    static constexpr int mapWidth = 740;  // of a tile

    CHILDREN(2) RefList<Image> texMap = NewList();
    float speed = 200;
    bool moving = false;
    int width = 0;  // of all tiles

    /// `nameEnd` tells the layer: "shang" is the far one, "" the ground, "xia" the near one.
    void Create(std::string mapName, std::string nameEnd);
    void Move(bool moving);

    void OnFrame() override;
};
