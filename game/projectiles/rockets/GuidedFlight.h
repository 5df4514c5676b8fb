#pragma once
#include "runtime/object/SceneObject.h"

class SpriteRenderer;

namespace Logic::Projectile {

class TrajectoryByPointsFly;

// What both guided bombs have: the steering, the mark on their target, and their place before or behind the launcher.
class GuidedFlight {
 public:
  void Bind(Component& missile, Color markColor);
  void Listen();
  void StopListening();
  void End();
  void DestroyMark();

  void NoteLauncher(Ref<Transform> spawnPosition);
  void DrawByLauncher(SpriteRenderer& picture, int orderOffset) const;

  Ref<TrajectoryByPointsFly> flyByPointsController;

 private:
  void ShowMark(Vector2 target);

  Ref<SceneObject> aimObject;
  Ref<Transform> parent;
  Ref<SpriteRenderer> parentSpriteRenderer;
};

}  // namespace Logic::Projectile
