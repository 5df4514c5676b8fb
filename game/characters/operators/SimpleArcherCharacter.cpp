#include "game/characters/operators/SimpleArcherCharacter.h"
