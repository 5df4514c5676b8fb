#include "runtime/object/Component.h"
#include "runtime/object/Transform.h"

// An end or an edge of something that is stretched: it moves along, and keeps its own shape.
class RealSize : public Component {
  FIELDS(RealSize, Component)

 public:
  void OnLateFrame() override;
};

void RealSize::OnLateFrame() {
  Vector3 stretched = transform.Parent()->LocalScale();
  if (stretched.x != 0 && stretched.y != 0) transform.SetLocalScale({1 / stretched.x, 1 / stretched.y, 1});
}
