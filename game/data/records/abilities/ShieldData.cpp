/*
 * Fetches a shield's two sprites as named groups of their drawings and looks up its upgrade values
 * by name.
 */
#include "game/data/records/abilities/ShieldData.h"

#include "game/data/records/SpriteSheet.h"
#include "runtime/graphics/Sprite.h"

Ref<Sprite> ShieldData::shieldSprite() const { return SpriteSheet(shieldIconsAtlas).GetSprite(shieldIconName); }

Ref<Sprite> ShieldData::shieldBigSprite() const {
  return SpriteSheet(shieldBigSpriteAtlas).GetSprite(shieldBigSpriteName);
}

float ShieldData::TargetOr(int upgrade, const std::string& target, float otherwise) const {
  for (const ShieldUpgradeItem& item : NearestUpgrade(upgradeData, upgrade).upgradeTargets)
    if (item.customUpgradeTarget == target) return item.upgradeValue;
  // Only the nearest upgrade's entry is searched, not lower ones; without "ACTIVE_DURATION" there,
  // GetActiveTime gives 3.
  return otherwise;
}
