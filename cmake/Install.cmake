# Headers, both libraries, a CMake package (axoi::axoi) and a pkg-config file.
include(CMakePackageConfigHelpers)

set_target_properties(axoi axocore PROPERTIES INSTALL_RPATH "$ORIGIN")
install(TARGETS axoi axocore EXPORT axoi)
install(DIRECTORY include/ DESTINATION ${CMAKE_INSTALL_INCLUDEDIR} FILES_MATCHING PATTERN "*.h")
install(FILES platform/axocore/axocore.h DESTINATION ${CMAKE_INSTALL_INCLUDEDIR})

set(package ${CMAKE_INSTALL_LIBDIR}/cmake/axoi)
install(EXPORT axoi NAMESPACE axoi:: FILE axoi-config.cmake DESTINATION ${package})
write_basic_package_version_file(axoi-config-version.cmake VERSION ${version} COMPATIBILITY SameMajorVersion)
install(FILES ${PROJECT_BINARY_DIR}/axoi-config-version.cmake DESTINATION ${package})

file(RELATIVE_PATH up "${CMAKE_INSTALL_FULL_LIBDIR}" "${CMAKE_INSTALL_PREFIX}") # with the prefix /usr, libraries may lie two folders deep
configure_file(cmake/axoi.pc.in axoi.pc @ONLY)
install(FILES ${PROJECT_BINARY_DIR}/axoi.pc DESTINATION ${CMAKE_INSTALL_LIBDIR}/pkgconfig)
