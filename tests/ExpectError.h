#pragma once
#include <string>

// An error that is logged fails the test in which that happens, unless the test says, anywhere in it, that it expects
// errors with this text. Then at least one must come.
void ExpectError(const std::string& text);
