#include "game/level/props/ChildToParentCollision.h"
