#include "game/core/alignment/RotateAs.h"

#include "game/core/util/Logger.h"

namespace Utils::Ik {

void RotateAs::OnCreated() {
  initialZRotation = transform.Angle();
  previousPosition = transform.Position();
}

void RotateAs::OnFrame() {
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
  Dev::Logger::LogError("unsupported rotaton type " + std::to_string(static_cast<int>(type)));
  return 0;
}

}  // namespace Utils::Ik
