/*
 * Reads a ground defence's record through getters that warn of a value that can't be meant, with
 * the defence type added to the complaint, and then return all the same.
 */
#include "game/data/records/abilities/GroundDefenceData.h"

#include "game/monetisation/GameMessages.h"

void GroundDefenceData::WarnIf(bool isWrong, const char* complaint) const {
  if (isWrong) GameMessages::Warn(complaint + ToText(prefabType));
}

std::string GroundDefenceData::GetDefencePrefabPath() const {
  WarnIf(prefabPath.empty(), "Wrong defence path at ");
  return prefabPath;
}

Ref<Sprite> GroundDefenceData::GetDefenceSprite() const {
  Ref<Sprite> icon = PrefabSprites();
  WarnIf(!icon, "Wrong defence sprite at ");
  return icon;
}

int GroundDefenceData::GetDefenceCost() const {
  WarnIf(prefabBuyCost <= 0, "Wrong defence cost at ");
  // A cost of -5 is reported and becomes 0; 0 is reported too. Negative damage or defence is
  // reported but returned unchanged.
  return std::max(0, prefabBuyCost);
}

int GroundDefenceData::GetDefenceInshopDamage() const {
  WarnIf(prefabDamageValue < 0, "Wrong defence damage at ");
  return prefabDamageValue;
}

int GroundDefenceData::GetDefenceInshopDefence() const {
  WarnIf(prefabDefenceValue < 0, "Wrong defence defence at ");
  return prefabDefenceValue;
}
