#pragma once
#include "runtime/object/SceneObject.h"

class ISpringAttachPartsController;
class LineRenderer;

// A straight line from its object to another: a spring or a cable of a vehicle. It is gone for good once one of the
// parts that hold it is lost.
class SpringLineRenderer : public Component {
 public:
  Ref<Transform> destinationPoint;
  Vector3 offset;           // of the far end
  bool scaleWidth = false;  // width and offset follow the object's scale
  FIELDS(SpringLineRenderer, Component, destinationPoint, offset, scaleWidth)

  void OnCreated() override;
  void OnStart() override;
  void OnFrame() override;

 private:
  Ref<LineRenderer> springRenderer;
  Ref<ISpringAttachPartsController> springAttachPartsController;
  float initialWidth = 0;
  bool isAnyAttachPartsDisabled = false;
};
