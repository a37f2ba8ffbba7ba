# Pictures are drawn by small programs, rendered and packed on pages. Sounds and texts are used as they are.
pkg_check_modules(RSVG REQUIRED IMPORTED_TARGET librsvg-2.0)

# Only what it needs of the engine: a change elsewhere must not compile all pictures again.
sources_of(compiler_files tools/assets)
add_executable(keepvale-assets ${compiler_files} src/engine/Folders.cpp src/engine/Log.cpp src/engine/PicturePages.cpp)
target_include_directories(keepvale-assets PRIVATE src)
target_link_libraries(keepvale-assets PRIVATE PkgConfig::RSVG PkgConfig::SDL PkgConfig::ZSTD Threads::Threads)

set(ASSETS_FROM "" CACHE PATH "Another build whose pictures, sounds and texts are used")
if(ASSETS_FROM)
	add_custom_target(assets ALL
		COMMAND ln -sfn ${ASSETS_FROM}/assets.txt ${ASSETS_FROM}/drawings ${ASSETS_FROM}/Sound ${ASSETS_FROM}/texts .
		COMMAND sh -c "ln -sfn \"$0\"/pictures* ." ${ASSETS_FROM}
		VERBATIM)
	return()
endif()

set(ASSET_COMPRESSION 3 CACHE STRING "3 while developing, 19 for a release")
file(GLOB_RECURSE drawing_programs CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/assets/pictures/*.py)
file(GLOB_RECURSE sound_files CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/assets/sounds/rendered/*.ogg)
add_custom_command(
	OUTPUT ${CMAKE_BINARY_DIR}/assets.txt
	COMMAND python3 -B ${PROJECT_SOURCE_DIR}/assets/pictures/draw.py ${CMAKE_BINARY_DIR}/drawings
	COMMAND keepvale-assets ${CMAKE_BINARY_DIR}/drawings ${PROJECT_SOURCE_DIR}/assets/sounds/rendered/Sound
		${CMAKE_BINARY_DIR} ${ASSET_COMPRESSION}
	COMMAND ${CMAKE_COMMAND} -E create_symlink ${PROJECT_SOURCE_DIR}/assets/sounds/rendered/Sound ${CMAKE_BINARY_DIR}/Sound
	COMMAND ${CMAKE_COMMAND} -E create_symlink ${PROJECT_SOURCE_DIR}/assets/texts ${CMAKE_BINARY_DIR}/texts
	DEPENDS keepvale-assets ${drawing_programs} ${sound_files}
	COMMENT "Drawing the pictures"
	VERBATIM)
add_custom_target(assets ALL DEPENDS ${CMAKE_BINARY_DIR}/assets.txt)
