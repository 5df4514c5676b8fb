#include "game/core/scenes/SceneIndex.h"

#include "runtime/object/Scene.h"

bool IsActiveScene(SceneIndex scene) { return Scenes::Active().Name() == ToText(scene); }
