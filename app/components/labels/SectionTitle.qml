import QtQuick
import Tessellane.Components

// The heading of a section of the program.
Label {
    size: Metrics.isWideLayout ? 25 : 20
    font.weight: 900
    elide: Text.ElideRight
    Accessible.role: Accessible.Heading
}
