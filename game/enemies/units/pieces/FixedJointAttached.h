#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

// One of a stack of pieces. When the piece below it breaks it falls, and welds itself to the next one that it meets.
class FixedJointAttached : public Component {
 public:
  bool isStatic = false;  // the lowest one
  Ref<WeaponPart> currentAttachedObject;
  bool isAttached = true;
  FIELDS(FixedJointAttached, Component, isStatic, currentAttachedObject, isAttached)

  void OnCreated() override;
  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void ReturnToStack(Ref<WeaponPart>);

  int savedLayer = 0;
  Ref<WeaponPart> firstSupport;
};
