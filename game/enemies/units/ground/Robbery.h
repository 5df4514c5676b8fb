#pragma once
#include "runtime/object/SceneObject.h"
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
Tween ComeOut(Ref<Character::RobberCharacter> robber, float seconds);  // of the door, facing the other way

void EmptyHands(const std::vector<Ref<SceneObject>>& bags);
Routine PutBags(Ref<Character::RobberCharacter> robber);  // into what he has come with; ends with his animation
// His clips carry him along; after a walk they begin anew from where he is.
void Animate(Character::RobberCharacter& robber, const std::string& name, bool hasWalked);

// Takes as much of it as the player has, and says how much that was. The figure is shown above the place.
int Steal(int wanted, Vector2 place);
void PayBack(int amount, Vector2 place);

}  // namespace Robbery

}  // namespace Logic::Weapon
