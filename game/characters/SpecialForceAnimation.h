#pragma once
#include "runtime/object/Component.h"

// The states in which a character with a body of his own dances or is blinded, in place of the shared ones.
class SpecialForceAnimation : public Component {
 public:
  std::vector<std::string> danceAnimationsName;
  std::vector<std::string> blindAnimationsName;
  FIELDS(SpecialForceAnimation, Component, danceAnimationsName, blindAnimationsName)
};
