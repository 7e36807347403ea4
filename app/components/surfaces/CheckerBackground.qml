import Tessellane.Components

Checkerboard {
    firstColor: Theme.shade("#F5F5F2", "#1E2230")
    secondColor: Theme.shade("#E8E8E2", "#14171F")
}
