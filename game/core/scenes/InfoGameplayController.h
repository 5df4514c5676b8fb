#pragma once
#include "runtime/object/SceneObject.h"

class Camera;
class EnemyWeaponController;
class PlayerWeaponController;
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Global {
class LevelLogic;
}
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Towers {
class Tower;
}

// What the things of a level need to know of each other: who is there, and how far the view reaches.
// Each scene that is played has one; between such scenes there is none. Whoever comes and goes enters and leaves the
// lists himself.
class InfoGameplayController : public Component {
 public:
  static inline Ref<InfoGameplayController> instance;

  // How far inside the view an enemy has to be to count as arrived.
  float offsetRightBound = 10, offsetLeftBound = 20, offsetTopBound = 9, offsetBottomBound = 9;
  FIELDS(InfoGameplayController, Component, offsetRightBound, offsetLeftBound, offsetTopBound, offsetBottomBound)

  Ref<Logic::Global::LevelLogic> levelLogic;
  Ref<PlayerWeaponController> playerWeaponController;
  Ref<Logic::Towers::Tower> playerTower;
  Ref<Transform> towerPosition;
  std::vector<Ref<SceneObject>> towerParts;
  std::vector<Ref<Logic::Character::CharacterBase>> playerCharacters;

  std::vector<Ref<EnemyWeaponController>> enemys;  // those on the screen
  std::vector<Ref<Logic::Character::CharacterBase>> aliveEnemyCharacters;
  std::vector<Ref<Logic::Projectile::BaseProjectile>> enemysProjectiles;
  std::vector<Ref<Logic::Projectile::BaseProjectile>> playerProjectiles;

  Ref<SceneObject> projectile;  // the one that the player's side launched last
  bool isShoot = false;         // for a moment after each of the player's shots
  float aimingDistance = 0;     // how far the player has pulled

  Ref<::Camera> Camera();

  // The edges of the view in world units. Only in tank mode do they move.
  float HorizontalExtendLeft();
  float HorizontalExtendRight();
  float VerticalExtend() { return VerticalExtendTop(); }
  float VerticalExtendTop();
  float VerticalExtendBottom();
  // From its middle to its edges.
  float RawVerticalExtend() const { return verticalExtend; }
  float RawHorizontalExtend() const { return horizontalExtend; }
  void CheckHorizontalExtend();
  bool CheckPosEntryInBounds(Vector2 position) const;

  // The player has shot.
  void Shoot();

  void OnCreated() override;
  void OnStart() override;

 private:
  Vector2 Middle();
  Vector2 HalfView();

  bool movesWithCamera = false;
  float verticalExtend = 0, horizontalExtend = 0;
  Ref<::Camera> camera;
};
