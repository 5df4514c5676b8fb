/*
 * Finds entries by walking them in the order they were given, and logs reads of the wrong type.
 */
#include "game/core/events/Hashtable.h"

#include "game/core/util/Logger.h"

Hashtable::Hashtable() = default;
Hashtable::Hashtable(std::initializer_list<Entry> entries) : entries(entries) {}
Hashtable::Hashtable(const Hashtable&) = default;
Hashtable& Hashtable::operator=(const Hashtable&) = default;
Hashtable::~Hashtable() = default;

const std::any* Hashtable::Find(std::string_view key) const {
  // The first match wins: of {"value", 1} and {"value", 2} the 1 is found. The pointer returned
  // leads into this table and must not outlive it.
  for (const Entry& entry : entries)
    if (entry.key == key) return &entry.value;
  return nullptr;
}

void Hashtable::ReportWrongType(std::string_view key) {
  Dev::Logger::LogError("the event's entry '" + std::string(key) + "' is of another type than its listener asks for");
}
