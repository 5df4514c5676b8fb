#pragma once
#include <string>
#include <vector>

class Object;

// Adds a fault for each wrong tag, operation, sound or other NameIn that a record or a tree of objects holds, also by
// the default of a field.
void CheckNames(Object& loaded, const std::string& file, std::vector<std::string>& faults);
