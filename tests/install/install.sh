#!/bin/sh
# Installs the library into a new folder and builds a caller against it: with pkg-config and with CMake's package.
set -e
build=$1 compiler=$2 flags=$3
here=$(dirname "$0")
prefix=$(mktemp -d)
trap 'rm -rf "$prefix"' EXIT

cmake --install "$build" --prefix "$prefix" > "$prefix/log"
pkgconfig=$(dirname "$(find "$prefix" -name axoi.pc)")
# shellcheck disable=SC2046,SC2086 # these are lists of words
$compiler $flags "$here/caller.c" -o "$prefix/caller" $(PKG_CONFIG_PATH=$pkgconfig pkg-config --cflags --libs axoi)
LD_LIBRARY_PATH=$(dirname "$pkgconfig") "$prefix/caller"

CFLAGS=$flags cmake -G Ninja -S "$here" -B "$prefix/build" -DCMAKE_PREFIX_PATH="$prefix" > "$prefix/log"
cmake --build "$prefix/build" > "$prefix/log"
"$prefix/build/caller"
