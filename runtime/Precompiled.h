#pragma once
// What nearly every file includes, compiled once.
#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"
