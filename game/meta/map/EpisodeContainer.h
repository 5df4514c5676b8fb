#pragma once
#include "runtime/object/Component.h"

// The root of one episode of a map.
// Least form: only its name.
class EpisodeContainer : public Component {
  FIELDS(EpisodeContainer, Component)
};
