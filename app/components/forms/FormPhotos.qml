import QtQuick
import Tessellane.Components

// The photos of a Form.
PhotoGrid {
    id: grid

    readonly property FormEntry entry: FormEntry { control: grid; name: "photos" }

    width: parent?.width ?? 0
    photos: entry.form?.photos ?? null
    errorText: entry.errorText
}
