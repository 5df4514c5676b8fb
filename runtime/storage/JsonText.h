#pragma once
#include <string>

// The same document with a line for each member. Throws what can't be read.
std::string IndentJson(const std::string& text);
