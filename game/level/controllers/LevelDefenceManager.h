#pragma once
#include <array>

#include "runtime/object/SceneObject.h"

namespace Logic::Defence {
class GroundDefenceBase;
}

namespace Logic::Global {

// Puts the player's traps and barriers on the ground before his tower, and restores them for a continue.
class LevelDefenceManager : public Component {
  FIELDS(LevelDefenceManager, Component)

 public:
  static inline Ref<LevelDefenceManager> instance;
  static constexpr std::array defencePositions{0.25f, 0.325f, 0.4f, 0.475f};  // shares of the view's width

  // One for each slot, none for an empty one. A bonus level leaves its empty slots out.
  std::vector<Ref<Defence::GroundDefenceBase>> groundDefences;

  void InitializeDefences();
  void PlaceNewDefences();  // those that a window before the fight has brought
  void RevertPlayerDefences();
  void ContinueGame();

  void OnCreated() override { instance = this; }
  void OnEnabled() override;
  void OnStart() override { InitializeDefences(); }
  void OnDisabled() override;

 private:
  static Ref<Defence::GroundDefenceBase> Place(int slot, Ref<SceneObject> prefab);
  static Vector2 PlaceOf(int slot);
  void ClearTower();
};

}  // namespace Logic::Global
