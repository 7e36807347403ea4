import Tessellane.Components

Checkerboard {
    firstColor: Theme.isDark ? "#1E2230" : "#F5F5F2"
    secondColor: Theme.isDark ? "#14171F" : "#E8E8E2"
}
