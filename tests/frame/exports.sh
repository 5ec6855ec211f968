#!/bin/sh
# The library exports what the headers declare and nothing else, and its slots lie in the order of the names.
set -e
library=$1 names=$2
nm -D --defined-only "$library" | awk '$2 == "T" { print $3 }' | LC_ALL=C sort | diff - "$names"
nm -n "$library" | sed -n 's/.* implementationOf_//p' | diff - "$names"
! nm -D --defined-only "$library" | grep -v ' T '
