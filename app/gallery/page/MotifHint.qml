import QtQuick
import Tessellane.Components

// At the foot of a page of the gallery.
Label {
    width: parent.width
    topPadding: 8
    bottomPadding: 8
    size: 12
    color: AppColors.textSecondary
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.Wrap
    maximumLineCount: 2
    elide: Text.ElideRight
}
