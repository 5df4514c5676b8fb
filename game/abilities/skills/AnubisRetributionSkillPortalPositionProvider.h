#pragma once
#include "runtime/object/SceneObject.h"

// On a stickman over whom the portal is to open elsewhere than at his feet.
class AnubisRetributionSkillPortalPositionProvider : public Component {
 public:
  Ref<Transform> positionProvider;
  FIELDS(AnubisRetributionSkillPortalPositionProvider, Component, positionProvider)

  Vector3 PortalPosition() const { return positionProvider->Position(); }
};
