@echo off
rem Builds the game when something has changed, and starts it. Where the .NET SDK is missing, Windows' own installer fetches it.
setlocal
cd /d "%~dp0"
set "PATH=%ProgramFiles%\dotnet;%PATH%"
set "sdk="
for /f "delims=." %%v in ('dotnet --list-sdks 2^>nul') do if %%v GEQ 10 set "sdk=%%v"
if not defined sdk (
    echo Installing the .NET 10 SDK ...
    winget install --exact --id Microsoft.DotNet.SDK.10 --accept-source-agreements --accept-package-agreements || (
        echo Please install the .NET 10 SDK, https://dotnet.microsoft.com/download, and try again.
        pause
        exit /b 1
    )
)
echo Building Brakmor Tolvin ...
rem The window library comes for x64 alone, which Windows on ARM runs as well. The .NET beside it must be of the same kind.
dotnet publish src\Desktop -c Release -r win-x64 --self-contained -o out\game -v quiet --nologo
if errorlevel 1 (
    pause
    exit /b 1
)
start "" out\game\BrakmorTolvin.exe %*
