"""Writes below content/."""
import json
from pathlib import Path

CONTENT = Path(__file__).resolve().parents[3] / "content"


def write(path, text):
    file = CONTENT / path
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(text)


def write_json(path, value):
    """An entry a line, and so the entries of its lists."""
    def entry(key, item):
        listed = isinstance(item, list) and isinstance(item[0], dict)
        return f'"{key}": ' + ("[\n    " + ",\n    ".join(map(json.dumps, item)) + " ]" if listed else json.dumps(item))
    write(path + ".json", "// Written by tools/landscapes.\n{ " + ",\n  ".join(entry(*pair) for pair in value.items()) + " }\n")
