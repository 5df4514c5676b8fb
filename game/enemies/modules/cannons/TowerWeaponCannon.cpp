#include "game/enemies/modules/cannons/TowerWeaponCannon.h"

#include "runtime/animation/Animator.h"
