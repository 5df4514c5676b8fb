#pragma once
#include <map>

#include "game/core/scenes/SpriteContainer.h"
#include "runtime/object/SceneObject.h"

class Camera;
class EnemyWeaponController;
class LevelScene_TowerSpecialControlSlot;
class Material;
class PlayerWeaponController;
namespace Logic::Towers::Weapon {
class AllyProjectile;
}
namespace Logic::Additional {
class GameBounds;
}
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Defence {
class GroundDefenceBase;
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
namespace UICanvas::Window {
class UISkills;
}

// What the things of a level need to know of each other: who is there, and how far the view reaches.
// Each scene that is played has one; between such scenes there is none. Whoever comes and goes enters and leaves the
// lists himself.
class InfoGameplayController : public Component {
 public:
  using SpriteDictionary = std::map<std::string, SpriteContainer>;  // by an enemy's template path and its upgrade

  static inline Ref<InfoGameplayController> instance;

  Ref<Transform> towerPosition;

  // How far inside the view an enemy has to be to count as arrived.
  float offsetRightBound = 10, offsetLeftBound = 20, offsetTopBound = 9, offsetBottomBound = 9;
  FIELDS(InfoGameplayController, Component, towerPosition, offsetRightBound, offsetLeftBound, offsetTopBound,
         offsetBottomBound)

  Ref<UICanvas::Window::UISkills> skillButtons;
  Ref<LevelScene_TowerSpecialControlSlot> specialWeaponButton;

  Ref<Logic::Global::LevelLogic> levelLogic;
  Ref<PlayerWeaponController> playerWeaponController;
  Ref<Logic::Towers::Tower> playerTower;
  std::vector<Ref<SceneObject>> towerParts;
  std::vector<Ref<Logic::Character::CharacterBase>> playerCharacters;
  std::vector<Ref<Logic::Defence::GroundDefenceBase>> groundDefences;         // those that are active
  std::vector<Ref<Logic::Defence::GroundDefenceBase>> spawnedGroundDefences;  // all of this level

  std::vector<Ref<EnemyWeaponController>> enemys;  // those on the screen
  std::vector<Ref<Logic::Character::CharacterBase>> aliveEnemyCharacters;
  std::vector<Ref<Logic::Projectile::BaseProjectile>> enemysProjectiles;
  std::vector<Ref<Logic::Projectile::BaseProjectile>> playerProjectiles;
  std::vector<Ref<Logic::Towers::Weapon::AllyProjectile>> towerAllyProjectiles;
  std::vector<int> playerProjectileId;  // of those that an electric weapon has repelled already

  Ref<SceneObject> projectile;  // the one that the player's side launched last
  bool isShoot = false;         // for a moment after each of the player's shots
  float aimingDistance = 0;     // how far the player has pulled
  std::vector<Ref<SceneObject>> aimingPoints;

  std::vector<Vector2> gridPositionDirtEffect;  // where dirt may stick to the screen
  std::vector<Vector2> positionDirtEffect;      // where some does

  bool isBlackHoleProjectileSelect = false;
  bool isHitInCharacterHeadOrBody = false;  // from the hit until the death is dealt with
  bool isTeslaProjectileExplosion = false;  // while one is being dealt out
  bool isBirdOnScreen = false;
  bool isLevelWin = false;

  Ref<::Camera> Camera();
  Ref<Logic::Additional::GameBounds> GameBounds();
  Ref<Material> WizardFrizenShieldMaterial() const { return wizardFrizenShieldMaterial; }

  // The edges of the view in world units. Only in tank mode do they move.
  float HorizontalExtendLeft();
  float HorizontalExtendRight();
  float VerticalExtend() { return VerticalExtendTop(); }
  float VerticalExtendTop();
  float VerticalExtendBottom();
  // From its middle to its edges.
  float RawVerticalExtend() const { return verticalExtend; }
  float RawHorizontalExtend() const { return horizontalExtend; }
  void SetHorizontalExtendLeft(float extend) { horizontalExtend = extend; }
  void SetHorizontalExtendRight(float extend) { horizontalExtend = extend; }
  void ResetHorizontalExtend() { horizontalExtend = 0; }  // the next who asks measures anew
  void CheckHorizontalExtend();
  bool CheckPosEntryInBounds(Vector2 position) const;

  // The player has shot.
  void Shoot();
  // Where an enemy with a net expects the last projectile after so many seconds.
  Vector3 CalculatePosition(float elapsedTime) const;

  // The parts of this level's enemies, whole and destroyed. A look-up that fails is logged and gives no sprite.
  SpriteDictionary fullDictionary, destDictionary;
  void SetAtlasDictionaries(SpriteDictionary full, SpriteDictionary dest);
  void ClearAtlasDictionaries();
  Ref<Sprite> GetFullAtlasSprite(const std::string& name, int upgrade, int index) const;
  Ref<Sprite> GetDestAtlasSprite(const std::string& name, int upgrade, int index) const;

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override { ClearAtlasDictionaries(); }

 private:
  Vector2 Middle();
  Vector2 HalfView();

  bool movesWithCamera = false;
  float verticalExtend = 0, horizontalExtend = 0;
  Ref<::Camera> camera;
  Ref<Logic::Additional::GameBounds> gameBounds;
  Ref<Material> wizardFrizenShieldMaterial;
};
