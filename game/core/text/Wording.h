#pragma once
#include <string>

// What each language sets in its own way around a text or a figure.
namespace Wording {

std::string Percent(std::string figure);    // "40%" is "%40" in Turkish, and "40 %" in French
std::string Label(const std::string& key);  // the text with its colon: "Kills:"

}  // namespace Wording
