/*
 * Hands the events of a stickman's life on to his sprite parts. StickmanInitialized should come
 * first: it collects the parts if content gave none, and lets them record the layer and order to
 * which they later return.
 */
#include "game/characters/looks/CharacterLinker.h"

#include "game/characters/looks/CharacterLinkerPart.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

// Inactive parts are taken in too, so one that is switched on later is already dressed.
void CharacterLinker::Fill() { parts = GetAllBelow<CharacterLinkerPart>(Inactive::Include); }

void CharacterLinker::StickmanInitialized() {
  if (parts.empty()) Fill();
  for (const Ref<CharacterLinkerPart>& part : parts)
    if (part) part->InitializePart();
}

void CharacterLinker::SetStickmanSprites(const std::string& weaponName, int weaponUpgrade) {
  for (const Ref<CharacterLinkerPart>& part : parts) {
    if (!part) continue;
    // Even in his own sprites he must come forward again from where his corpse lay.
    startIndex == -1 ? part->ResetSortingOrderName() : part->WeaponSpawn(weaponName, weaponUpgrade, startIndex);
  }
}

void CharacterLinker::OnStickmanKilled() {
  for (const Ref<CharacterLinkerPart>& part : parts)
    if (part) part->OnStickmanKilled();
}

// Left and right limbs share an index: L_arm and R_arm both give 0. Names must match in case, so
// "hat" gives -1.
int CharacterLinker::GetPartIndex(const std::string& partName) {
  static const std::map<std::string, int> coreParts = {{"body", 5},  {"head", 6},       {"L_arm", 0}, {"L_arm_part", 1},
                                                       {"R_arm", 0}, {"R_arm_part", 1}, {"L_leg", 3}, {"L_foot", 4},
                                                       {"R_leg", 3}, {"R_foot", 4},     {"drin", 7},  {"Hat", 9}};
  auto found = coreParts.find(partName);
  return found == coreParts.end() ? -1 : found->second;
}

}  // namespace Logic::Character
