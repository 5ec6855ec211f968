#!/bin/sh
# Installs the library and builds a caller against it, with pkg-config and with CMake's package: as it is, and as a part of a project
# without a build type, for the prefix /usr, where some systems have a folder for the libraries of each architecture.
set -e
build=$1 compiler=$2 flags=$3 emulator=$4
here=$(pwd)/install
temporary=$(mktemp -d)
trap 'rm -rf "$temporary"' EXIT
cd "$temporary"

check() { # BUILD PREFIX
    cmake --install "$1" --prefix "$2" > log
    pkgconfig=$(dirname "$(find "$2" -name axoi.pc)")
    # shellcheck disable=SC2046,SC2086 # these are lists of words
    $compiler $flags "$here/caller.c" -o caller $(PKG_CONFIG_PATH=$pkgconfig pkg-config --cflags --libs axoi)
    LD_LIBRARY_PATH=$(dirname "$pkgconfig") $emulator ./caller

    CFLAGS=$flags cmake -G Ninja -S "$here" -B "$2/build" -DCMAKE_PREFIX_PATH="$2" > log
    cmake --build "$2/build" > log
    $emulator "$2/build/caller"
}

check "$build" "$temporary/own"
cat > CMakeLists.txt << end
cmake_minimum_required(VERSION 3.25)
project(parent LANGUAGES C)
add_subdirectory("$here/../.." axoi)
end
CFLAGS=$flags CXXFLAGS=$flags cmake -G Ninja -S . -B usr -DCMAKE_INSTALL_PREFIX=/usr > log
cp -P "$(dirname "$pkgconfig")"/lib* usr/axoi
check usr "$temporary/as-usr"
