#include "runtime/input/Screen.h"
#include "runtime/object/SceneObject.h"

// As long as it is there, a window that changes its shape gets bars. Places were measured in the first one: a fight
// that reached farther would bring its enemies onto the tower, and one that reached less far would hide a boss.
class KeptShape : public Component {
 public:
  FIELDS(KeptShape, Component)

  void OnCreated() override { Screen::KeepShape(true); }
  void OnDestroyed() override { Screen::KeepShape(false); }
};
