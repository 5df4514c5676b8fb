/*
 * Lets one piece of debris serve as a reusable particle, a source of damage and a part with a
 * sprite index, so that other code can handle it through those interfaces. The settings in FIELDS
 * belong to the piece and outlast its uses, while the private state comes from InitParticle and
 * from each activation. InitParticle has to come first, since the unit is found through the holder
 * it stores.
 */
#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/debris/IslandPassage.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/combat/part/skin/IPart.h"
#include "game/data/records/SpriteSheet.h"
#include "runtime/time/Tween.h"

enum class GameSide : int;
class FrozenPart;
class Sprite;
class WeaponDebris;
namespace Logic::Weapon {
class WeaponGeneric;
}

// One piece of a broken part. It may burn or stay frozen, and hurt what it falls on.
class WeaponDebrisParticle : public DebrisParticle,
                             public IDamageSource,
                             public IDamageSourceTag,
                             public Logic::Part::IWeaponPartSpriteIndexProvider,
                             public Logic::Part::ISpriteRendererPart {
 public:
  // Whether frost tints the piece itself, or lays ice over it.
  enum class FreezeTypes { Origin, Copy };
  // One switch for all pieces, read at each SetFrozen.
  static inline FreezeTypes FreezeType = FreezeTypes::Copy;

  int debrisIndex =
      SpriteSheet::OwnSprite;  // among the broken sprites of its weapon; -1: it keeps the sprite of its template
  // When set, the piece never leaves the harmless layer, even if the activation would let it hurt
  // things.
  bool isPartsCanCollisionIgnore = false;
  // Used only with isOverrideMass; otherwise the body keeps its own mass.
  float partMass = 2;
  bool isOverrideMass = false;
  // Starts the clearing by itself 0.3 to 1 second after the piece is shown. A burning piece starts
  // it in SetOnFire whatever this says.
  bool isAutoActivateDisabler = true;
  bool isCanFrozen = true;
  // Only permits fire: each activation still rolls a chance of 0.6.
  bool isCanFire = true;
  FIELDS(WeaponDebrisParticle, DebrisParticle, debrisIndex, isPartsCanCollisionIgnore, partMass, isOverrideMass,
         isAutoActivateDisabler, isCanFrozen, isCanFire)

  void InitParticle(int orderInLayer, WeaponPartMaterial partMaterial, Ref<WeaponDebris> parentDebris);
  void SetSprite(GameSide side, const std::string& name, int level);
  void SetSprite(Ref<Sprite> sprite);
  void ActivateParticle(bool allInactive, bool rotationAllowed);
  void SetOnFire();
  void SetFrozen();
  void PushFromOrigin(Vector2 origin);
  void AttachedWoodDestroyParticle(Vector2 position);
  void ForceDeactivate() override;

  Ref<Logic::Weapon::WeaponGeneric> GetWeaponGeneric() const;
  Ref<::SpriteRenderer> Renderer() const;
  Ref<::FrozenPart> FrozenPart() const { return frozenPart; }
  WeaponPartMaterial PartMaterial() const { return partMaterial; }
  // Keeps a piece to one wood effect at a time. A new sprite or ForceDeactivate clears it.
  bool IsWoodDestroyParticleAttached = false;

  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }
  std::string PartName() const override { return Logic::Part::ValidatePartName(Name()); }
  int SpriteIndexInAtlas() const override { return debrisIndex; }
  Ref<::SpriteRenderer> SpriteRenderer() const override { return Renderer(); }
  Ref<SceneObject> GO() const override { return object; }

  void OnContactEnter(const Contact& contact) override;
  // The delayed call holds a plain pointer to this piece, so it must not outlive the piece's time
  // in use.
  void OnDisabled() override { addObjectDisablerTween.Kill(); }

 private:
  static constexpr int maxSplashSoundCalled = 1;
  Routine MeetMore();
  bool IsWithinItsUnit() const;

  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  bool burnsThisTime = false;
  Tween addObjectDisablerTween;
  // Null until InitParticle; GetWeaponGeneric then returns null as well.
  Ref<WeaponDebris> parentDebris;
  // Set only while a layer of ice lies over the piece. It also keeps the wood effect away.
  Ref<::FrozenPart> frozenPart;
  IslandPassage passage;
  Logic::Additional::CustomTagging::CustomTag tags{std::vector<std::string>{"Debris"}};
};
