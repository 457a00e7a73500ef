#pragma once

// What nearly every source of the game needs, compiled once.

#include "engine/base/Callback.h"
#include "engine/base/Json.h"
#include "engine/base/List.h"
#include "engine/base/Log.h"
#include "engine/base/MyDictionary.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/reflect/Marks.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Node.h"
#include "engine/scene/Task.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Listener.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Tween.h"
#include "engine/ui/Widget.h"
