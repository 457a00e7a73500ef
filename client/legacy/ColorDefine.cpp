/*
 * Fills the colours looked up by quality: eight entries, index 0 to 7, where 0 and 1 share one
 * grey.
 */
#include "client/legacy/ColorDefine.h"

Ref<List<Color>> ColorDefine::colors = New<List<Color>>(std::initializer_list<Color>{
    Color::Bytes(112, 112, 112), Color::Bytes(112, 112, 112), Color::Bytes(127, 255, 0), Color::Bytes(135, 206, 255),
    Color::Bytes(255, 0, 255), Color::Bytes(238, 201, 0), Color::Bytes(238, 64, 0), Color::Bytes(255, 69, 0)});
