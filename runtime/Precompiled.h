#pragma once
// What nearly every file includes, compiled once.
//
// Whatever inline functions of these headers call is instantiated at the end of each file anew, needed or not, unless
// that was done here. So the Bessel functions and their like stay out of <cmath>, and texts of all kinds are made once
// at compile time.
#include <version>
#undef _GLIBCXX_USE_STD_SPEC_FUNCS

#include <algorithm>
#include <array>
#include <cmath>
#include <deque>
#include <functional>
#include <limits>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <span>
#include <string>
#include <unordered_map>
#include <vector>

#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace detail {
template <class Letter>
constexpr bool MakesText() {
  constexpr Letter longer[20] = {};
  return std::basic_string<Letter>(longer, 20).size() == 20;
}
static_assert(MakesText<char>() && MakesText<wchar_t>() && MakesText<char8_t>() && MakesText<char16_t>() &&
              MakesText<char32_t>());
}  // namespace detail
