#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Character {
class CharacterBase;
}

// What archers and spearmen carry: it is in its place while they live, and flies off when they fall.
namespace Logic::Character::SoldierGear {

using Pieces = std::vector<Ref<SceneObject>>;

void PutBack(Ref<SceneObject> piece, bool isSolid = false);
void PutBack(CharacterBase& archer, const Pieces& arrows, Ref<SceneObject> quiver);
void ResetClothes(CharacterBase& soldier);
void Drop(Ref<SceneObject> piece, Vector2 force = {}, float torque = 0);
void Scatter(CharacterBase& archer, const Pieces& arrows, Ref<SceneObject> quiver);
void KnockBack(CharacterBase& soldier);

}  // namespace Logic::Character::SoldierGear
