#pragma once
#include <functional>
#include <nlohmann/json.hpp>

#include "runtime/object/Fields.h"

// Included only by .cpp files: the JSON library is slow to compile.
using ReferenceWriter = std::function<nlohmann::ordered_json(const FieldType&, const RefData&)>;

// A field's value as a save file holds it or, given a way to write references, as content does: enumerations by name.
nlohmann::ordered_json ToJsonValue(const FieldType& type, const void* value, const ReferenceWriter& references = {});
