#pragma once
#include <vector>

#include "game/core/math/BoundingBox.h"
#include "runtime/object/Ref.h"

class Camera;
namespace Logic::Character {
class CharacterBase;
}

// Whom a skill that kills outright may take: the living who are well in view, but not the crew of a boss or of a unit
// that protects them. Without a camera the main one counts.
bool IsCharacterAvailableForForcedKill(const Logic::Character::CharacterBase& character, const BoundingBox& box);
bool IsCharacterAvailableForForcedKill(const Logic::Character::CharacterBase& character, Ref<Camera> camera = nullptr);
std::vector<Ref<Logic::Character::CharacterBase>> GetCharactersAvailableForForcedKill(
    const std::vector<Ref<Logic::Character::CharacterBase>>& characters, Ref<Camera> camera = nullptr);
