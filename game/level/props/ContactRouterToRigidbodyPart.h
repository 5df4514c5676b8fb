#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global {

// What touches this untagged collider has touched the object of its body.
class ContactRouterToRigidbodyPart : public Component {
  FIELDS(ContactRouterToRigidbodyPart, Component)
};

}  // namespace Logic::Global
