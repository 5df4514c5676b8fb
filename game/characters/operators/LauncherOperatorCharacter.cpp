#include "game/characters/operators/LauncherOperatorCharacter.h"
