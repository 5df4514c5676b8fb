# Writes the source file NUMBER, whose number changes with the content of any of FILES.
set(digests "")
foreach(file ${FILES})
  file(MD5 ${file} digest)
  string(APPEND digests ${digest})
endforeach()
string(MD5 digest "${digests}")
string(SUBSTRING ${digest} 0 8 digits)
file(WRITE ${NUMBER} "extern const unsigned drawingCode;\nconst unsigned drawingCode = 0x${digits};\n")
