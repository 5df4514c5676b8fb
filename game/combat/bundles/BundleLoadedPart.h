#pragma once
#include "game/combat/part/skin/IPart.h"
#include "game/combat/part/skin/IWeaponPartSpriteProvider.h"
#include "runtime/object/SceneObject.h"

class Sprite;
namespace Logic::Weapon {
class WeaponGeneric;
}

// A sprite of a unit that is no part, and yet has the look of the unit's upgrade.
class BundleLoadedPart : public Component, public Logic::Part::IWeaponPartSpriteIndexProvider {
 public:
  int partIndex = -1;  // -1: it keeps its sprite; -2 (SpriteSheet::OwnSprite): that sprite in the unit's look
  FIELDS(BundleLoadedPart, Component, partIndex)

  std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> SpriteProvider;  // if any, it dresses the player's

  void SetPartSprite(Logic::Weapon::WeaponGeneric& weapon);
  void ClearPartSprite();
  void CheckScene();
  void SetPlayerSprite(int weaponIndex, int weaponUpgrade);
  void SetEnemySprite();

  Ref<SpriteRenderer> PartRenderer() const;
  int PartIndex() const { return partIndex; }
  int SpriteIndexInAtlas() const override { return partIndex; }
  std::string PartName() const override { return Name(); }

  void OnCreated() override;

 private:
  void Show(Ref<Sprite> sprite);

  Ref<Logic::Weapon::WeaponGeneric> relatedWeapon;
};
