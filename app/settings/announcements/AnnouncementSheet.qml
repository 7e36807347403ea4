import Tessellane.Components
import Tessellane.Settings

BottomSheet {
    id: sheet

    property alias announcement: entry.announcement

    maximumWidth: 440
    maximumShare: 0.8

    AnnouncementEntry {
        id: entry
        width: parent.width
        showsWholePicture: true
    }
}
