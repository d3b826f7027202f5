#pragma once

#include <vector>

namespace engine {

// Where the rows of a long list stand, measured from the list's start along its direction. Rows that were
// never shown have a size that is assumed; it is put right when they are.
class RowSpans {
public:
    struct Rows {
        int first = 0;
        int end = 0;  // behind the last one
        bool Contains(int index) const { return index >= first && index < end; }
        friend bool operator==(const Rows&, const Rows&) = default;
    };

    // Sets the free space before the first row, between two rows and after the last one.
    void SetSpaces(float before, float between, float after);

    void Clear();
    void Insert(int index, const std::vector<float>& sizes);
    void Remove(int index, int count);
    void SetSize(int index, float size);

    int Count() const { return static_cast<int>(_sizes.size()); }
    float Start(int index) const { return _starts.at(index); }
    float Size(int index) const { return _sizes.at(index); }
    float Length() const;

    // Returns the rows that lie at least partly in this range.
    Rows Between(float from, float to) const;

private:
    void Place(int from);

    float _before = 0;
    float _between = 0;
    float _after = 0;
    std::vector<float> _sizes;
    std::vector<float> _starts;
};

}  // namespace engine
