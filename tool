#!/usr/bin/env bash
# The developers' workbench. Without arguments it lists its commands.
set -eu
cd "$(dirname "$0")"
./scripts/prepare
dotnet build src/Tools -c Release -v q --nologo -clp:ErrorsOnly
exec artifacts/bin/Tools/release/kerbstorm-tool "$@"
