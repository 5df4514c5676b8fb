#pragma once
#include "runtime/math/Vector.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Tween.h"

namespace Logic::Character {
class RobberCharacter;
}

namespace Logic::Weapon {

// What every robber does at the tower, however he has got there.
namespace Robbery {

// Breaks the parts of the gate one by one, so many seconds apart. It ends early when he dies.
Routine BreakGates(Ref<Character::RobberCharacter> robber, float secondsEach);
bool AreGatesOpen();
Tween Fade(Ref<Character::RobberCharacter> robber, float from, float to, float seconds, bool withAxe);

// Takes as much of it as the player has, and says how much that was. The figure is shown above the place.
int Steal(int wanted, Vector2 place);
void PayBack(int amount, Vector2 place);

}  // namespace Robbery

}  // namespace Logic::Weapon
