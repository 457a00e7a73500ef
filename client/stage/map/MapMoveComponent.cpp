/*
 * Lays the tiles of one layer side by side and scrolls them to the left while `moving` is set.
 * Create has to run first, as it sums up the width by which a tile jumps back.
 */
#include "client/stage/map/MapMoveComponent.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

void MapMoveComponent::Create(std::string mapName, std::string nameEnd) {
    width = 0;
    int number = 0;
    for (const Ref<Image>& tile : *texMap) {
        std::string name = mapName + "_" + Number::ToText(++number) + nameEnd;
        tile->SetPicture(ResourceManager::instance->GetBigPic("gamelevelMap/NEW/" + name));
        tile->MakePixelPerfect();
        tile->GetNode()->Position({static_cast<float>(width), tile->GetNode()->Position().y, 0});
        width += mapWidth;
    }
    GetNode()->Position({});
}

void MapMoveComponent::Move(bool moving) { this->moving = moving; }

void MapMoveComponent::OnFrame() {
    if (!moving) return;
    float step = std::trunc(speed * Clock::Delta());
    for (const Ref<Image>& tile : *texMap) {
        Vector3 place = tile->GetNode()->Position();
        // With two tiles the width is 1480: a tile at -743 goes to 737, exactly 740 behind the
        // other at -3, so no gap opens.
        if (place.x < -mapWidth) place.x += static_cast<float>(width);
        place.x -= step;
        tile->GetNode()->Position(place);
    }
}
