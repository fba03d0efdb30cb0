#!/usr/bin/env bash
# The developers' workbench. Without arguments it lists its commands.
set -eu
cd "$(dirname "$0")"
./scripts/prepare --window
./scripts/build src/Tools
exec artifacts/bin/Tools/release/kerbstorm-tool "$@"
