import QtQuick
import Tessellane.Components

// Stands above a part of a card or dialog of the block kit, written like the labels of its fields.
FieldLabel {
    leftPadding: 2
    Accessible.role: Accessible.Heading
}
