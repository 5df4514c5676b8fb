#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Hashtable;
class Text;

// A number of the level's display that jumps when it changes.
class AUICounter : public Component {
 public:
  Ref<Text> label;
  float animationForce = 1.1f, animationDuration = 0.2f;
  FIELDS(AUICounter, Component, label, animationForce, animationDuration)

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual int GetCount() const = 0;
  virtual void Subscribe() = 0;
  virtual void Unsubscribe() = 0;

  // In the next frame: by then all other listeners have counted, and several events have become one.
  void RefreshSoon();
  void OnCounted(const Hashtable&) { RefreshSoon(); }

 private:
  Routine RefreshInNextFrame();
  void Refresh();

  int count = 0;
  Tween animation;
  bool isRefreshPending = false;
};
