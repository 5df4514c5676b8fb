#pragma once
#include "runtime/object/Component.h"

// Marks a further place in a block of an endless stage where something may be put.
class AdditionalSpawnPlace : public Component {
  FIELDS(AdditionalSpawnPlace, Component)
};
