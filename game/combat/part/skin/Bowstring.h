#pragma once
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/object/SceneObject.h"

// The string of a ballista. It stands on the point that is pulled, beside a LineRenderer, and moves that point between
// its rest and the full draw.
class Bowstring : public Component {
 public:
  Color frozenColor{0, 0.94f, 1, 1};
  std::vector<Ref<Transform>> stringAnchors;  // its two ends; a third takes the place of the pulled point
  Ref<Transform> launchPos, loadingPos;       // at rest and fully drawn; both are its siblings
  float linerendererXOffset = 0.66f;
  FIELDS(Bowstring, Component, frozenColor, stringAnchors, launchPos, loadingPos, linerendererXOffset)

  void InitString(bool isPlayerWeapon);
  void EnableString();
  void DisableString();
  void ResetString();
  void FreezeString();
  void UnfreezeString();

  // One that draws itself
  void SetBowstringPullMultiplier(float multiplier) { pullMultiplier = 1 / multiplier; }
  void LoadProjectile() { projectileState = State::Loading; }
  void LaunchProjectile() { projectileState = State::Launched; }

  // The player's
  void SetPlayerShootForce(float force);  // 0 to 1
  void PlayerProjectileLaunched() { isLaunched = true; }

  void OnPhysicsStep() override;
  void OnLateFrame() override;  // once the bow has turned

 private:
  enum class State { Loading, Idle, Launched };
  void MoveTo(Vector2 target, float speed);
  void Switch(bool on);

  Ref<LineRenderer> lineRenderer;
  Vector3 initialPosition, playerPos;
  Quaternion initialRotation;
  Color initialLineRendererColor, initialEndColor;
  State projectileState = State::Idle;
  bool isEnabled = false, isPlayer = false, isLaunched = false;
  float pullMultiplier = 1;
};
