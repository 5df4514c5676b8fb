/*
 * Sets an angle in each frame from one quantity that the chosen type reads off the target or the
 * object itself. Without a target the object is left as it stands.
 */
#include "game/core/alignment/ITagIk.h"
#include "game/core/util/Logger.h"
#include "runtime/object/SceneObject.h"

namespace Utils::Ik {

// Turns its object by something that it reads from a target: a gear by the way that its cart has come, say.
class RotateAs : public Component, public ITagIk {
 public:
  INNER_ENUM(RotationType, SameAsTarget, ByTargetWorldX, ByTargetWorldY, ByDistance, ByDeltaPath)

  Ref<Transform> targetRotation;
  RotationType type = RotationType::SameAsTarget;
  float influence = 1;
  FIELDS(RotateAs, Component, targetRotation, type, influence)

  void OnCreated() override;
  void OnFrame() override;

 private:
  float ReadQuantity();

  float initialZRotation = 0;
  Vector2 previousPosition;
};

void RotateAs::OnCreated() {
  initialZRotation = transform.Angle();
  previousPosition = transform.Position();
}

void RotateAs::OnFrame() {
  // The sum starts from the angle noted at creation, not from the current one, so nothing builds
  // up. With 10 at first, an influence of -2 and a reading of 30, the angle is -50.
  if (targetRotation) transform.SetAngle(initialZRotation + influence * ReadQuantity());
}

float RotateAs::ReadQuantity() {
  Vector2 own = transform.Position(), target = targetRotation->Position();
  switch (type) {
    case RotationType::SameAsTarget: return targetRotation->Angle();
    case RotationType::ByTargetWorldX: return target.x;
    case RotationType::ByTargetWorldY: return target.y;
    case RotationType::ByDistance: return Distance(target, own);
    case RotationType::ByDeltaPath: return Distance(std::exchange(previousPosition, own), own);
  }
  // A number outside the enum ends here, and the 0 returned leaves the object at its first angle.
  Dev::Logger::LogError("unsupported rotaton type " + std::to_string(static_cast<int>(type)));
  return 0;
}

}  // namespace Utils::Ik
