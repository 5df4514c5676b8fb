# Packs FOLDER into the ZIP file ARCHIVE, and writes the text DIGEST, whose sixth line the game checks it against.
file(GLOB_RECURSE files RELATIVE ${FOLDER} ${FOLDER}/*)
cmake_path(GET ARCHIVE PARENT_PATH place)
cmake_path(GET FOLDER FILENAME name)
file(MAKE_DIRECTORY ${place})
execute_process(COMMAND ${CMAKE_COMMAND} -E tar cf ${ARCHIVE} --format=zip --mtime=2020-01-01 -- ${files}
                WORKING_DIRECTORY ${FOLDER} COMMAND_ERROR_IS_FATAL ANY)
list(LENGTH files count)
file(SIZE ${ARCHIVE} size)
file(MD5 ${ARCHIVE} digest)
file(WRITE ${DIGEST} "Bundle: ${name}\nFormat: zip\nFiles: ${count}\nBytes: ${size}\nMethod: MD5\nDigest: ${digest}\n")
