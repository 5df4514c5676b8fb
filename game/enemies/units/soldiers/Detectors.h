#pragma once
#include <string>
#include <vector>

#include "runtime/object/SceneObject.h"

class ChildToParentCollision;
class ICollisionDetector;
namespace Logic::Character {
class CharacterBase;
}

// What the units share whose stickman goes on foot and feels his way with triggers.
namespace Detectors {

void Bind(Ref<ICollisionDetector> unit, const std::vector<Ref<ChildToParentCollision>>& detectors);
void BindLimbs(Ref<ICollisionDetector> unit, const Logic::Character::CharacterBase& walker);

bool IsAtFeet(const SceneObject& detector);
bool IsFloor(const SceneObject& met);

// From the next frame on it is also the state that he returns to after a dance.
void PlayAndRemember(Logic::Character::CharacterBase& walker, const std::string& state);

}  // namespace Detectors
