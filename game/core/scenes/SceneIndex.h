#pragma once
#include "runtime/object/Enum.h"

// Each is the name of its scene.
ENUM(SceneIndex, GDPR, InitPreScene, InitScene, MainScene, LevelScene, MapScene, SingleScene, ShopScene,
     MultiplayerScene, PuzzleScene, ChristmasMapScene, ChristmasLevelScene, TankMode, TankModeMapScene, VipPromoScene)

SceneIndex ActiveScene();  // MainScene for one that is not listed
bool IsActiveScene(SceneIndex scene);
// A fight that nobody elsewhere takes part in: it may stand still.
bool IsOfflineFight();
