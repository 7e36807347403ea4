import Tessellane.Components

// What pictures of patterns lie on. It is light in both themes, because most patterns have dark outlines, and just dark
// enough for white beads.
Checkerboard {
    firstColor: "#F3ECE1"
    secondColor: "#E7DCCB"
}
