import QtQuick
import Tessellane.Components

// A text of at most two lines between the options.
Label {
    property real maximumWidth: 220

    width: Math.min(Math.ceil(implicitWidth), maximumWidth)
    height: 26
    size: 11
    leading: 1.15
    color: WorkspaceColors.textSecondary
    wrapMode: Text.Wrap
    maximumLineCount: 2
    elide: Text.ElideRight
}
