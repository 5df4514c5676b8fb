#pragma once
#include "runtime/object/Component.h"

namespace Logic::Character {

class CharacterLinkerPart;

// Dresses a stickman in the style of his weapon, with sprites from its drawing.
class CharacterLinker : public Component {
 public:
  int startIndex = -1;                          // of his first sprite there; -1: he keeps his own
  std::vector<Ref<CharacterLinkerPart>> parts;  // all below him, unless content names them
  FIELDS(CharacterLinker, Component, startIndex, parts)

  void StickmanInitialized();
  void SetStickmanSprites(const std::string& weaponName, int weaponUpgrade);
  void OnStickmanKilled();
  static int GetPartIndex(const std::string& partName);  // counted from the first; -1 for no part
  void Fill();
};

}  // namespace Logic::Character
