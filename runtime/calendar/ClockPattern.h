#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

// Puts each value where its letter stands, with as many digits as the letter is repeated. A backslash keeps the next
// letter as it is.
std::string FillClockPattern(std::string_view pattern, std::initializer_list<std::pair<char, int>> values);
