#pragma once
#include <string_view>

#include "runtime/object/Event.h"

class Animator;

// Callers may set what an animator doesn't have: not every figure can kneel. Whoever looks for a misspelt name listens.
inline Event<const Animator&, std::string_view> parameterMissed;
