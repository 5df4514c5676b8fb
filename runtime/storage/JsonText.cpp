/*
 * Parses the text and prints it with four blanks for each level; ordered_json keeps the members in
 * their order.
 */
#include "runtime/storage/JsonText.h"

#include <nlohmann/json.hpp>

std::string IndentJson(const std::string& text) { return nlohmann::ordered_json::parse(text).dump(4); }
