import Tessellane.Components

// Behind the white words of a hint; the same in either theme.
Surface {
    radius: 8
    color: "#E61F232A"
    borderWidth: 0.5
    borderColor: "#66FFFFFF"
}
