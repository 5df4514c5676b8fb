#pragma once
#include "game/combat/part/WeaponPartMaterial.h"
#include "runtime/object/SceneObject.h"

enum class GameSide : int;
class WeaponDebrisParticle;
class WeaponPart;

// The pieces that take the place of a part when it breaks. They are made with the part, and used again and again.
class WeaponDebris : public Component {
 public:
  std::vector<Ref<WeaponDebrisParticle>> particleList;  // all below it, unless content names them
  bool isRotationAllowed = true;
  FIELDS(WeaponDebris, Component, particleList, isRotationAllowed)

  Ref<WeaponPart> parentPart;  // none for what is no unit's part

  void InitPart(int orderInLayer, WeaponPartMaterial partMaterial, Ref<WeaponPart> parentPart);
  void InitDebrisSprites(GameSide side, const std::string& weaponName, int weaponLevel);
  // Without a transform it breaks where it stands. allInactive: no piece hurts what it falls on.
  void ActivateDebris(Ref<Transform> partTransform, bool allInactive);
  void SetParticlesOnFire();
  void SetFrozen();
  void AddVelocityAfterDestruction(Vector2 originPoint);
  void ForceDeactivate();

  void FillParticleArray();
  void AddParticle(Ref<WeaponDebrisParticle> particle) { particleList.push_back(particle); }

 private:
  template <class Step>
  void EachPiece(Step step);
  void RenewShards();

  int order = 0;
  WeaponPartMaterial material = WeaponPartMaterial::Wood;
};
